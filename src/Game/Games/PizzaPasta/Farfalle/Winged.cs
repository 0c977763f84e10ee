namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Who has swallowed so many butterflies is one, and hovers on wings of its own.</summary>
sealed class Winged : Thing
{
    const float Size = 0.95f;
    readonly Vector2 home;
    readonly Image wings;

    public Winged(Game game, Character friend, Vector2 home, Palette colour) : base(game, home.X, -900, Layers.Friends)
    {
        this.home = home;
        wings = new(this, Pictures.Wings.Recoloured(Palette.Pink, colour), 0, 20, 820, order: -1) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.ButterflyBody, 0, -312, 262, order: 2);
        friend.Sit(this, Vector2.Zero, Size, order: 1);
    }

    public Motion Rise() => MoveTo(home, 0.5f, ease: Ease.Back);

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now + home.X;
        wings.Scale = new(0.75f + 0.25f * MathF.Sin(10 * now), 1);
        Turn = 4 * MathF.Sin(1.9f * now);
    }
}
