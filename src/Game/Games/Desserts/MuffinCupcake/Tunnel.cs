namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An oven that looks like a railway tunnel. Its signal is the switch.</summary>
sealed class Tunnel : Machine
{
    readonly Image glow, red, green;
    readonly Particles smoke;

    public Tunnel(Thing panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Image(this, Pictures.TunnelBack, width: 760);
        glow = new(this, Pictures.TunnelGlow, width: 760) { Opacity = 0, LetsPressesThrough = true };
        Front = new(panel, Pictures.TunnelFront, x, y, 760, order: 6);
        smoke = new(Front, Sprays.Steam, -190, 170, order: -1);
        var signal = new Image(panel, Pictures.Signal, x - 335, y + 70, 120, order: 1);
        red = new(signal, Pictures.LightRed, 0, 158, 62);
        green = new(signal, Pictures.LightGreen, 0, 92, 62) { Opacity = 0.25f };
        Switch = signal;
    }

    /// <summary>Whatever goes in disappears behind it.</summary>
    public Image Front { get; }
    public override Vector2 Extent => new(330, 300);
    protected override float BarHeight => 380;

    /// <summary>Whoever is in there answers.</summary>
    public async Task Toot()
    {
        Scene.Speaker.Play(Effects.Whistle);
        smoke.Burst(8);
        await Front.Squash(0.06f);
    }

    protected override void Working() => Alongside(Rumble());

    async Task Rumble()
    {
        for (var second = 0; second < Seconds; second++)
        {
            Alongside(Front.Shake(4 + second, 0.6f));
            smoke.Burst(3);
            await After(1);
        }
    }

    protected override async Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Lever);
        Alongside(red.FadeTo(isOn ? 0.25f : 1, 0.2f));
        Alongside(green.FadeTo(isOn ? 1 : 0.25f, 0.2f));
        await glow.FadeTo(isOn ? 1 : 0, 0.5f);
    }
}
