namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Who is on holiday lets the sun do the frying: on a stone, as long as no cloud is in the way.</summary>
sealed class SunStone : Machine
{
    const float Wide = 640;
    static readonly Vector2 sun = new(290, 400), aside = new(505, 420);
    static readonly Ware top = new(Pictures.StoneBack, Pictures.StoneFront) { Surface = (0, 0, 0.64f) };
    readonly Image beam, laughing, glow;
    readonly Thermometer thermometer;

    public SunStone(Panel panel, float x, float y) : base(panel, x, y, Loops.OvenHum)
    {
        _ = new Shadow(this) { Foot = (0, -180, Wide) };
        _ = new Image(this, Pictures.SunStone, width: Wide);
        Top = new(this, this, top, 0, 85, 0.9f * Wide);
        glow = Light(new(Top.Inside, Pictures.StoneBack.Recoloured(Palette.Steel, Palette.Orange), width: Top.Width, order: -1));
        thermometer = new(this, -0.56f * Wide, -50, 40, 100, width: 86);
        beam = Light(new(panel, Pictures.Sunbeam, -110, 95, 960, Layers.Backdrop));
        laughing = Light(new(panel, Garden.SunLaughing, sun.X, sun.Y, 190, Layers.Backdrop + 1));
        Switch = new Image(panel, Garden.Cloud, sun.X, sun.Y, 260, Layers.Backdrop + 2);
    }

    public FryingPan Top { get; }
    protected override float BarHeight => 330;

    static Image Light(Image light)
    {
        (light.Opacity, light.LetsPressesThrough) = (0, true);
        return light;
    }

    protected override Task Show(bool isOn)
    {
        const float seconds = 0.5f;
        Play(isOn ? Effects.WhooshOut : Effects.WhooshIn);
        thermometer.Goal = isOn ? thermometer.Hottest : thermometer.Coldest;
        foreach (var light in (Image[])[beam, laughing]) light.FadeTo(isOn ? 1 : 0, seconds);
        glow.FadeTo(isOn ? 0.85f : 0, 2);
        Switch.MoveTo(isOn ? aside : sun, seconds, ease: Ease.InOut);
        return Task.CompletedTask;
    }
}
