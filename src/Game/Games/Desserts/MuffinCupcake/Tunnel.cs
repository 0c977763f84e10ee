namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An oven that looks like a railway tunnel. It has a gate, and its signal is the switch: as long as that is red, nobody gets in or out.</summary>
sealed class Tunnel : Machine
{
    readonly Image glow, red, green, gate;
    readonly Particles smoke;

    public Tunnel(Thing panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Image(this, Pictures.TunnelBack, width: 760);
        glow = new(this, Pictures.TunnelGlow, width: 760) { Opacity = 0, LetsPressesThrough = true };
        Front = new(panel, Pictures.TunnelFront, x, y, 760, order: 6);
        gate = new(panel, Pictures.TunnelGate, x, y, 760, order: 5) { FillFrom = FillFrom.Top };
        smoke = new(Front, Sprays.Steam, -190, 170, order: -1);
        var signal = new Image(panel, Pictures.Signal, x - 335, y + 70, 120, order: 1);
        red = new(signal, Pictures.LightRed, 0, 158, 62) { Opacity = 0.25f };
        green = new(signal, Pictures.LightGreen, 0, 92, 62);
        (Switch, CountsFrom, Opening) = (signal, 5, new(-700, -156));        // on the rails before it
    }

    /// <summary>Whatever goes in disappears behind it.</summary>
    public Image Front { get; }
    public override Vector2 Extent => new(330, 300);
    protected override float BarHeight => 380;
    protected override (float X, float Y, float Size) Clock => (0, 520, 130);
    protected override Thing[] Switches => [Switch, .. Parts];
    /// <summary>All that the child may touch to open and shut it.</summary>
    public Thing[] Parts => [gate, Front, this];

    public async Task Roll(bool isOpen)
    {
        Play(Effects.OvenDoor);
        await gate.FillTo(isOpen ? 0.14f : 1, 0.35f);
    }

    /// <summary>It isn't needed any more.</summary>
    public void GoAway()
    {
        foreach (var part in Parts.Append(Switch)) part.SlideTo(x: part.Position.X + 900, 0.9f, ease: Ease.In);
    }

    /// <summary>Whoever is in there answers.</summary>
    public async Task Toot()
    {
        Play(Effects.Whistle);
        smoke.Burst(8);
        await Front.Squash(0.06f);
    }

    protected override void Working() => Alongside(Rumble());

    async Task Rumble()
    {
        for (var second = 0; second < Seconds; second++)
        {
            Front.Shake(4 + second, 0.6f);
            smoke.Burst(3);
            await After(1);
        }
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Lever);
        red.FadeTo(isOn ? 1 : 0.25f, 0.2f);
        green.FadeTo(isOn ? 0.25f : 1, 0.2f);
        await glow.FadeTo(isOn ? 1 : 0, 0.5f);
    }
}
