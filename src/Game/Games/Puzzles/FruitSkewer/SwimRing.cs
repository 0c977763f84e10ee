namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>It floats on whatever there is, with somebody in it.</summary>
sealed class SwimRing : Thing
{
    const float Wide = 560, Low = -135;
    readonly Drawing look;
    readonly Image back;

    public SwimRing(Game pool, float x, float y, Palette colour) : base(pool, x, y, order: 2)
    {
        look = Pictures.RingBack.Recoloured(Palette.Pink, colour);
        back = new(this, look, 0, Low, Wide, order: -1);
        _ = new Image(this, Pictures.RingFront.Recoloured(Palette.Pink, colour), 0, Low, Wide, order: 1) { LetsPressesThrough = true };
    }

    /// <summary>What is seen in the middle of it, if that isn't chocolate.</summary>
    public Palette Pool { set => back.Picture = look.Recoloured(Palette.Chocolate, value); }

    public void Take(Character friend)
    {
        friend.PutOn(this, 0, -30);
        (friend.IsVisible, friend.Order, friend.Turn, friend.Scale) = (true, 0, 0, new(1.15f));
    }

    protected override void Advance(float seconds) => Turn = 4 * MathF.Sin(1.3f * Scene.Clock.Now + Position.X);
}
