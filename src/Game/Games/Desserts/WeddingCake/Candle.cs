namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>A candle, and somebody, as it turns out.</summary>
public sealed class Candle : Thing
{
    const float Wide = 92, Unit = Wide / 200;
    static readonly Vector2 foot = new(0, 180 * Unit);
    readonly Image wax, flame, somebody;
    readonly Picture awake, glad;

    public Candle(Thing parent, float x, Picture awake, Picture glad) : base(parent, x, 0, order: 20)
    {
        (this.awake, this.glad, IsVisible) = (awake, glad, false);
        wax = new(this, Pictures.Candle.Recoloured(Palette.Pink, Palette.White), foot.X, foot.Y, Wide);
        flame = new(wax, Pictures.Flame, 0, 180 * Unit, 44, order: 1) { IsVisible = false, LetsPressesThrough = true };
        somebody = new(wax, awake, 0, 0, Wide, order: 2) { Opacity = 0, LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, 390 * Unit);
    /// <summary>What the child touches: its foot would be on the cake.</summary>
    public Thing Body => wax;
    public Vector2 Flame => flame.Place;

    /// <summary>It stands there, white, and isn't lit yet.</summary>
    public Task ComeOnto(Tier tier)
    {
        Position = new(Position.X, tier.Position.Y + tier.Top.Y - 8);
        return this.PopUp();
    }

    /// <summary>A flame comes from a place of the scene, and gives it this colour.</summary>
    public async Task Light(Palette colour, Vector2 from)
    {
        var spark = new Image(this, Pictures.Flame, width: 44, order: 3) { Position = ToLocal(from), LetsPressesThrough = true };
        await spark.JumpTo(ToLocal(Flame), 50, 0.25f).AndGone();
        (wax.Picture, flame.IsVisible) = (Pictures.Candle.Recoloured(Palette.Pink, colour), true);
        Play(Effects.Sparkle);
        Squash(0.12f);
    }

    public async Task WakeUp()
    {
        Play(Effects.Pop);
        Squash(-0.15f);
        await somebody.FadeTo(1, 0.2f);
    }

    /// <summary>A step in its way of walking.</summary>
    public async Task HopTo(float x)
    {
        await JumpTo(new(x, Position.Y), 26, 0.35f);
        Play(Effects.DropSoft);
    }

    /// <param name="side">To which side: -1 for the left.</param>
    public async Task Bow(int side)
    {
        somebody.Picture = glad;
        await TurnTo(-28 * side, 0.25f, ease: Ease.InOut);
        await TurnTo(0, 0.2f, ease: Ease.InOut);
        somebody.Picture = awake;
    }

    /// <summary>Leans over until their heads touch, and gives its flame away.</summary>
    public async Task LeanTo(int side, Vector2 place)
    {
        somebody.Picture = glad;
        TurnTo(-7.5f * side, 0.25f, ease: Ease.InOut);
        await flame.MoveToPlace(place, 0.3f, ease: Ease.In);
        flame.IsVisible = false;
    }

    protected override void Advance(float seconds) =>
        flame.Scale = new(1 + 0.05f * MathF.Sin(Scene.Clock.Now * 13 + Position.X), 1 + 0.09f * MathF.Sin(Scene.Clock.Now * 9 + Position.X));
}
