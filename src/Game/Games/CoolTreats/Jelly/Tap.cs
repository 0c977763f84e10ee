namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>It hangs from the ceiling, and as long as a finger holds it, syrup runs into what stands below.</summary>
sealed class Tap : Image
{
    readonly Picture fruit;
    readonly Vector2 home;
    Trickle? stream;

    public Tap(Panel panel, float x, Picture fruit, Palette colour) : base(panel, Pictures.Tap.Recoloured(Palette.Red, colour), x, 405, 190, order: 3)
    {
        _ = new Image(this, fruit, 0, -7, fruit.WidthIn(62)) { LetsPressesThrough = true };
        (this.fruit, home, Colour) = (fruit, Position, colour);
    }

    public Palette Colour { get; }
    public override string Name => $"tap of {fruit.Name}";

    /// <summary>Down over the glass, or back to where it is looked for.</summary>
    public void Come(bool isChosen)
    {
        Order = isChosen ? 4 : 3;
        ScaleTo(isChosen ? 1.15f : 1, 0.3f, ease: Ease.Back);
        MoveTo(isChosen ? new(0, 335) : home, 0.3f, ease: Ease.Back);
    }

    public void Run(bool isOpen, Vessel glass, Content syrup)
    {
        Play(Effects.Squeak);
        this.Wobble(isOpen ? 9 : 4, 0.4f);
        if (isOpen) stream = new(glass.Inside, Liquid.Thick(Colour), () => ToScene(0, -0.46f * Height), () => syrup.Surface) { Width = 46 };
        else if (stream is not null) Alongside(stream.RunDry());
    }
}
