namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An oven that looks like a railway tunnel. It has a gate, and its signal is the switch: as long as that is red, nobody gets in or out.</summary>
sealed class Tunnel : Machine
{
    const float Long = 1455, Dark = 0.25f;
    readonly Image glow, red, green, gate, signal;
    readonly Particles smoke;

    public Tunnel(Thing panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Image(this, Pictures.TunnelBack, width: Long);
        glow = new(this, Pictures.TunnelGlow, width: Long) { Opacity = 0, LetsPressesThrough = true };
        Front = new(panel, Pictures.TunnelFront, x, y, Long, order: 6);
        gate = new(panel, Pictures.TunnelGate, x, y, Long, order: 5) { FillFrom = FillFrom.Top };
        smoke = new(Front, Sprays.Steam, 196, 226, order: -1);
        signal = new(panel, Pictures.Signal, x - 682, y + 70, 120, order: 1);
        var lamps = new Image(signal, Pictures.SignalHead, 0, 122, 106);
        red = new(lamps, Pictures.LightRed, 0, 38, 70);
        green = new(lamps, Pictures.LightGreen, 0, -38, 70) { Opacity = Dark };
        (Switch, CountsFrom, Opening) = (lamps, 5, new(-1047, -156));         // on the rails before it
    }

    /// <summary>Whatever goes in disappears behind it.</summary>
    public Image Front { get; }
    public override Vector2 Extent => new(0.45f * Long, 260);
    protected override float BarHeight => 600;
    protected override (float X, float Y, float Size) Clock => (183, 460, 130);
    protected override Thing[] Switches => [Switch, .. Parts];
    /// <summary>All that the child may touch to open and shut it.</summary>
    public Thing[] Parts => [gate, Front, this, signal];

    public async Task Roll(bool isOpen)
    {
        Play(Effects.OvenDoor);
        Light(isOpen ? green : null);
        await gate.FillTo(isOpen ? 0.14f : 1, 0.35f);
    }

    /// <summary>All of it, as if the child went along the rails.</summary>
    public void Pass(float way, float seconds)
    {
        foreach (var part in Parts) part.SlideTo(x: part.Position.X + way, seconds, ease: Ease.InOut);
    }

    protected override void Working()
    {
        smoke.Burst(10);
        Front.Shake(7, Seconds);
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Lever);
        Light(isOn ? red : null);
        await glow.FadeTo(isOn ? 1 : 0, 0.5f);
    }

    /// <summary>This lamp, and no other.</summary>
    void Light(Image? lamp)
    {
        foreach (var one in new[] { red, green }) one.FadeTo(one == lamp ? 1 : Dark, 0.2f);
    }
}
