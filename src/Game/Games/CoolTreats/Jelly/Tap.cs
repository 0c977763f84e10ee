namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>It hangs from the ceiling, and as long as a finger holds it, syrup runs into what stands below.</summary>
sealed class Tap : Image
{
    readonly Picture fruit;
    Trickle? stream;

    public Tap(Panel panel, float x, Picture fruit, Palette colour) : base(panel, Pictures.Tap.Recoloured(Palette.Red, colour), x, 405, 200, order: 3)
    {
        _ = new Image(this, fruit, 0, -7, fruit.WidthIn(62)) { LetsPressesThrough = true };
        (this.fruit, Colour) = (fruit, colour);
    }

    public Palette Colour { get; }
    public override string Name => $"tap of {fruit.Name}";

    public void Run(bool isOpen, Vessel glass, Content syrup)
    {
        Play(Effects.Squeak);
        this.Wobble(isOpen ? 9 : 4, 0.4f);
        if (isOpen) stream = new(glass.Inside, Liquid.Thick(Colour), () => ToScene(0, -0.46f * Height), () => syrup.Surface) { Width = 46 };
        else if (stream is not null) Alongside(stream.RunDry());
    }
}
