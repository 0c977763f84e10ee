namespace Pipkin.Games.Meals.Paella;

/// <summary>One of the spoons is so large that a bowl stands in it. Pulled and let go, it flings that into the pan, and somebody sits at its other end.</summary>
sealed class Catapult : Image
{
    const float Wide = 620, Bowl = 0.24f;            // from its middle to that of its bowl

    public Catapult(Portion load) : base(load, Pictures.GiantSpoon, -Bowl * Wide, 15 - load.Extent.Y, Wide, order: -1) => Scale = new(-1, 1);

    /// <param name="again">So hard that he goes up, too.</param>
    public void Fling(Character friend, bool again)
    {
        PutOn(Parent!.Parent!);
        Play(Effects.Twang);
        Wobble(25, 0.6f);
        this.Leave();
        friend.OpenMouth(0.7f);
        if (again) friend.Hop(260, 0.7f);
        else friend.SquashDown(0.2f, 0.4f);
    }
}
