namespace Pipkin.Kit;

/// <summary>A stove with a knob. Flame and sound belong to it and leave with it.</summary>
public sealed class Stove : Machine
{
    const float Wide = 620, Unit = Wide / 800, Ring = (255 - 140) * Unit;
    readonly Image body, shadow;
    readonly Thing behind, before;
    readonly float on;
    Thermometer? thermometer;

    public Stove(Thing parent, float x, float y, Hearth? look = null) : base(parent, x, y, Loops.StoveFire)
    {
        look ??= ((Game)Scene).Hearth;
        on = look.On;
        if (look.Lit is { } lit) Starts = _ => lit(this);
        if (look.PutOut is { } putOut) Stops = _ => putOut(this);
        var wide = look.Cold.Size.X * Unit;
        body = new(this, look.Cold, width: wide, order: -2);
        shadow = new(this, Interface.Shadow, 0, 8 - body.Height / 2, wide, order: -3) { LetsPressesThrough = true };
        Glow = new(this, look.Glowing, width: wide, order: -1) { Opacity = 0 };
        behind = Flames(look.Flames.Back.Recoloured(Palette.Sky, look.Fire), foot: Ring, order: 0);
        before = Flames(look.Flames.Front.Recoloured(Palette.Sky, look.Fire), foot: 6 * Unit, order: 1);
        Top = new(this, 0, Ring);
        Switch = new Image(this, look.Knob, look.Seat.X * Unit, look.Seat.Y * Unit, look.Seat.Width * Unit, order: 2);
    }

    /// <summary>Another one of the same kind takes its place.</summary>
    public Hearth Look { set => (body.Picture, Glow.Picture) = (value.Cold, value.Glowing); }

    /// <summary>What swims or flies casts none.</summary>
    public bool HasShadow { set => shadow.IsVisible = value; }

    /// <summary>How high above it hangs the bar that shows how far it has come.</summary>
    public float Bar { get; init; } = 560;
    protected override float BarHeight => Bar;
    /// <summary>How far beside it, where the pan doesn't stand on it.</summary>
    public float BarAside { get; init; }
    protected override float BarSide => BarAside;

    /// <summary>How it looks when it burns: a hand that lights it brings that out little by little.</summary>
    public Image Glow { get; }
    /// <summary>Where a pan stands.</summary>
    public Thing Top { get; }
    /// <summary>How high its flames are.</summary>
    public float Heat { get; set; } = 1;

    /// <summary>A thermometer hangs at its side: it climbs while the fire burns, and falls when it is off.</summary>
    /// <param name="pace">By how many degrees a second.</param>
    public void Measure(int from, int to, float pace = 20)
    {
        thermometer = new(this, -0.555f * Wide, -68, from, to, width: 86) { Pace = pace, Goal = IsOn ? to : from, HasShadow = false };
        _ = new Image(thermometer, Appliances.ThermometerHook, 38, 74, 72, order: -1) { LetsPressesThrough = true };
    }

    protected override Task Show(bool isOn)
    {
        thermometer?.Goal = isOn ? thermometer.Hottest : thermometer.Coldest;
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        foreach (var light in new[] { Glow, behind, before }) light.FadeTo(isOn ? 1 : 0);
        Switch.TurnTo(isOn ? on : 0, 0.3f);
        return Task.CompletedTask;
    }

    Thing Flames(Picture picture, float foot, int order)
    {
        var flames = new Thing(this, 0, foot, order) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(flames, picture, 0, -foot, Wide);
        return flames;
    }

    // They lick up, those behind never together with those before.
    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        behind.Scale = new(1 + 0.02f * MathF.Sin(now * 9), Heat + 0.12f * MathF.Sin(now * 13));
        before.Scale = new(1, Heat + 0.12f * MathF.Cos(now * 17));
    }
}
