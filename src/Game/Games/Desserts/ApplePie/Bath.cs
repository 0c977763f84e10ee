namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>As long as the dish is empty, the worm takes a bath in it. Another colour suits him, too.</summary>
sealed class Bath : Thing
{
    readonly Image worm, water;
    readonly Particles suds;

    public Bath(Thing dish) : base(dish, 0, 0, order: 5)
    {
        LetsPressesThrough = true;
        water = new(this, Pictures.Water, 0, -8, 452) { LetsPressesThrough = true };
        suds = new(this, Sprays.Suds with { Area = new(180, 20), Rate = 10 }, order: 1) { Flows = true };
        worm = new(this, Pictures.Worm, 0, 88, 220, order: 2) { Fill = 0.77f, FillFrom = FillFrom.Top, LetsPressesThrough = true };   // down to the water
        _ = new Image(this, Pictures.Foam, 0, 4, 260, order: 3) { LetsPressesThrough = true };
    }

    /// <summary>Somebody needs the dish: plop, onto the hedgehog's spikes.</summary>
    public async Task HopOut(Character hedgehog)
    {
        suds.Flows = false;
        water.IsVisible = false;
        PutOn(hedgehog);
        Play(Effects.Boing);
        ScaleTo(0.6f, 0.5f);
        await JumpTo(new(-70, 150), 200, 0.5f);
        Play(Effects.ButterPlop);
        hedgehog.Cheer();
        await After(1);
        await ScaleTo(0, 0.2f).AndGone();
    }

    // He scrubs his back.
    protected override void Advance(float seconds) => worm.Turn = 9 * MathF.Sin(7 * Scene.Clock.Now);
}
