namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>As long as the dish is empty, the worm takes a bath in it. Another colour suits him, too.</summary>
sealed class Bath : Thing
{
    readonly Image worm, foam;
    readonly Particles suds;

    public Bath(Thing dish) : base(dish, 0, 10, order: 5)
    {
        LetsPressesThrough = true;
        worm = new(this, Pictures.Worm, 0, 55, 140) { LetsPressesThrough = true };
        foam = new(this, Interface.SoapBubble, -8, 125, 62, order: 2) { LetsPressesThrough = true };
        _ = new Image(this, Interface.SoapBubble, 28, 118, 44, order: 2) { LetsPressesThrough = true };
        suds = new(this, Sprays.Suds with { Area = new(150, 20), Rate = 10 }, order: 3) { Flows = true };
    }

    /// <summary>Somebody needs the dish: plop, onto the rabbit's ear.</summary>
    public async Task HopOut(Character rabbit)
    {
        suds.Flows = false;
        foam.IsVisible = false;
        PutOn(rabbit);
        Play(Effects.Boing);
        await JumpTo(new(-70, 150), 200, 0.5f, turn: 360);
        Play(Effects.ButterPlop);
        rabbit.Cheer();
        await After(1);
        await ScaleTo(0, 0.2f);
        Remove();
    }

    // He scrubs his back.
    protected override void Advance(float seconds) => worm.Turn = 9 * MathF.Sin(7 * Scene.Clock.Now);
}
