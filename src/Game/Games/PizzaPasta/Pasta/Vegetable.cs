namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>How something is placed on what carries it.</summary>
readonly record struct Pose(float X, float Y, float Width, float Turn = 0, int Order = 2);

/// <summary>A vegetable from the tower. Whatever it is, it suits the cat.</summary>
sealed class Vegetable : Image
{
    const float Wide = 170;
    readonly Character cat;
    readonly Pose worn;

    public Vegetable(Tower tower, Character cat, Picture picture, Pose stands, Pose worn) : base(tower, picture, stands.X, stands.Y, Wide, stands.Order) =>
        (this.cat, this.worn, Scale) = (cat, worn, new(stands.Width / Wide));

    /// <summary>It lands on the cat, and stays there.</summary>
    public async Task Dress()
    {
        PutOn(cat);
        (IsVisible, Order) = (true, worn.Order);
        Alongside(TurnTo(worn.Turn, 0.6f));
        Alongside(ScaleTo(worn.Width / Wide, 0.6f));
        await JumpTo(new(worn.X, worn.Y), 150, 0.6f);
        Scene.Speaker.Play(Effects.Boing);
        Alongside(cat.Squash());
        cat.OpenMouth(0.5f);
    }
}
