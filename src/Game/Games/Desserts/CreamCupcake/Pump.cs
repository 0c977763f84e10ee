namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>At a hairdresser's bottles have a pump on their heads, and all else does as they do. One push, and all of it is in the basin.</summary>
sealed class Pump : Item
{
    const float Size = 165, Deep = 44;
    readonly Vessel basin;
    readonly Content placed;
    readonly Image head;
    readonly float top;
    Cap? cap;
    float pressed;                                   // from 1, when it is all down

    public Pump(Panel panel, Ingredient kind, Vessel basin, float x, float foot, float width) : base(panel, kind.Packet, x, 0, width)
    {
        (this.basin, placed) = (basin, basin.Holds(kind));
        Position = new(x, foot + Height / 2);
        top = Hull?.High.Y ?? Extent.Y;
        var isBottle = kind.Flow is Liquid;
        head = new(this, Pictures.Pump, width: Size, order: -1) { Scale = new(x < basin.Position.X ? -1 : 1, 1), IsVisible = isBottle };
        if (isBottle) _ = new Image(this, Pictures.PumpCollar, 0, top - 8, 0.5f * Size, order: 1);
    }

    public bool IsEmpty { get; private set; }
    /// <summary>What of it is still on his head.</summary>
    public List<Image> Splashes { get; } = [];
    /// <summary>It still wears a shower cap, which has to come off first.</summary>
    public bool IsClosed
    {
        get => cap is not null;
        init => cap = value ? new(this, Pictures.ShowerCap) { Position = new(0, top + 0.38f * Size), Scale = new(2.9f * Size / Width) } : null;
    }

    /// <summary>What one push does.</summary>
    /// <param name="high">How high it squirts.</param>
    /// <param name="friend">Whose hair is washed: all of it lands on him first.</param>
    /// <param name="becomes">What it looks like there.</param>
    public Task Push(float high, Character friend, (Picture Look, float X, float Y, float Width) becomes)
    {
        if (cap is not { } worn) return Squirt(high, friend, becomes);
        cap = null;
        return Don(worn, friend);
    }

    /// <summary>Off it pops, and who looks on wears it for a moment.</summary>
    async Task Don(Cap worn, Character friend)
    {
        Play(Effects.ToasterPop);
        Squash(0.1f);
        worn.PutOn(friend);
        (worn.Order, worn.LetsPressesThrough) = (12, true);
        worn.TurnTo(360, 0.6f, ease: Ease.Linear);
        await worn.JumpTo(new(0, 0.8f * friend.Extent.Y), 120, 0.6f);
        Play(Effects.ButterPlop);
        friend.Squash();
        await After(1);
        await worn.ScaleTo(0, 0.2f).AndGone();
    }

    async Task Squirt(float high, Character friend, (Picture Look, float X, float Y, float Width) becomes)
    {
        var spot = new Vector2(becomes.X, becomes.Y);
        using var errand = new Errand(this, basin);
        (pressed, IsEmpty) = (1, true);
        this.NameAloud();
        Play(Effects.SqueezeBottle);
        Squash(0.1f);
        var from = head.ToScene(-0.42f * Size, 0.16f * Size);
        var shot = new Image(Scene, placed.Picture, from.X, from.Y, placed.Width, Layers.Controls - 2) { Scale = new(0.3f) };
        shot.ScaleTo(0.5f, 0.45f);
        await shot.JumpTo(friend.ToScene(spot), high, 0.3f).AndGone();
        Play(Effects.ButterPlop);
        friend.Squash(0.08f);
        var splash = new Image(friend, becomes.Look, spot.X, spot.Y, becomes.Width, order: 9) { LetsPressesThrough = true };
        Splashes.Add(splash);
        Alongside(splash.PopUp());
        var drip = new Image(Scene, placed.Picture, 0, 0, placed.Width, Layers.Controls - 2) { Position = friend.ToScene(spot), Scale = new(0.3f) };
        await drip.MoveTo(basin.ToScene(basin.Middle), 0.25f, ease: Ease.In).AndGone();
        placed.Stand();
        placed.Scale = Vector2.Zero;
        placed.ScaleTo(1, 0.3f, ease: Ease.Back);
        basin.Squash(0.04f);
        Play(Effects.RudeSqueaky);
    }

    // A wave runs along the heads: they want to be pushed.
    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        pressed = MathF.Max(0, pressed - 5 * seconds);
        var wave = IsEmpty || IsClosed ? 0 : 0.4f * MathF.Max(0, MathF.Sin(3 * Scene.Clock.Now - Position.X / 200));
        head.Position = new(0, top + 0.36f * Size - Deep * MathF.Max(pressed, wave));
    }
}
