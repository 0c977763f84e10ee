namespace Pipkin.Kit;

/// <summary>How an oven or a freezer is built: all in register.</summary>
/// <param name="Light">Is seen while it works: a glow, or frost.</param>
public sealed record Masonry(Picture Body, Picture Light, Picture DoorClosed, Picture DoorOpen)
{
    /// <summary>What a dish stands on, if not on its floor.</summary>
    public Picture? Rack { get; init; }
    /// <summary>How wide it is inside, as drawn.</summary>
    public float Room { get; init; } = 480;
    /// <summary>Where a dish has its foot in it, from its middle, as drawn.</summary>
    public float Floor { get; init; } = -132;
    internal static readonly Masonry Kitchen = new(Appliances.OvenBody, Appliances.OvenLight, Appliances.OvenDoorClosed, Appliances.OvenDoorOpen)
    {
        Rack = Appliances.OvenRack,
        Room = 600,
    };
    /// <summary>The same with a house of its own round it, and its door in this colour.</summary>
    public static Masonry Housed(Picture house, Palette door) => Kitchen with
    {
        Body = house, DoorClosed = Appliances.OvenDoorClosed.Recoloured(Palette.Coral, door), DoorOpen = Appliances.OvenDoorOpen.Recoloured(Palette.Coral, door),
    };
    /// <summary>What is built of snow has a slab of ice for a door.</summary>
    public static Masonry Icy(Picture body) => new(body, Appliances.FreezerFrost, Appliances.IceDoorClosed, Appliances.IceDoorOpen);
}

/// <summary>An oven: what bakes in it glows behind the glass, and its knob ticks back like a kitchen timer.</summary>
public sealed class Oven : Cabinet
{
    const float Wide = 640, Unit = Wide / 760;
    readonly Picture built;                          // as it is in the usual colour
    readonly Image body, light, knob;
    readonly Particles steam;
    readonly Noise ticking;

    public Oven(Thing parent, float x, float y, Masonry? look = null) : base(parent, x, y, Loops.OvenHum)
    {
        var isPainted = look is null;
        look ??= Masonry.Kitchen;
        built = look.Body;
        _ = new Shadow(this) { Foot = (0, -400 * Unit, 1.1f * Wide) };
        body = new(this, look.Body, width: Wide, order: -2);
        light = new(this, look.Light, width: Wide, order: -1) { Opacity = 0 };
        Room = look.Room * Unit;
        if (look.Rack is { } rack) _ = new Image(this, rack, width: Wide, order: -1);
        Inside = new(this, 0, look.Floor * Unit);
        Door = new(this, look.DoorClosed, look.DoorOpen, Wide, order: 2, orderOpen: -1, hinge: -260 * Unit);
        Switch = knob = new(this, Appliances.OvenKnob, 205 * Unit, 283 * Unit, 130 * Unit, order: 3);
        ticking = new(knob, Loops.Ticking);
        CountsFrom = 5;
        steam = new(this, Sprays.Steam, y: 420 * Unit, order: 4);
        if (isPainted) Colour = ((Game)Scene).Kitchen.Enamel ?? Palette.Coral;
    }

    /// <summary>What it is painted with.</summary>
    public Palette Colour
    {
        set
        {
            body.Picture = ((Drawing)built).Recoloured(Palette.Coral, value);
            Door.Wear(Appliances.OvenDoorClosed.Recoloured(Palette.Coral, value), Appliances.OvenDoorOpen.Recoloured(Palette.Coral, value));
        }
    }

    /// <summary>What it plays until somebody opens it.</summary>
    public Sound? Tune { get; init; }
    public override Vector2 Extent => new(380 * Unit, 450 * Unit);
    protected override float Room { get; }
    protected override float Headroom => 230 * Unit;
    protected override float BarHeight => 490 * Unit;
    protected override (float X, float Y, float Size) Clock => (0, 283 * Unit, 36 * Unit);

    protected override Task Show(bool isOn)
    {
        steam.Flows = isOn;
        if (!isOn) steam.Burst(14, new(0, -300 * Unit));             // out of the open door
        if (!isOn) knob.TurnTo(0, 0.2f);
        light.FadeTo(isOn ? 1 : 0);
        return Task.CompletedTask;
    }

    protected override void Working() => Alongside(Tick());

    // Six clicks wind it up, and back it runs.
    async Task Tick()
    {
        const float click = 0.07f, back = Seconds - 9 * click;
        for (var i = 1; i <= 6; i++)
        {
            Play(Effects.Tick, speed: 0.9f + 0.08f * i);
            await knob.TurnTo(-25 * i, click, ease: Ease.Back);
        }
        ticking.IsOn = true;
        if (Tune is { } tune) Alongside(Sing(tune));
        knob.TurnTo(-30, back, ease: Ease.Linear);   // not quite: it is still on
        await After(back);
        ticking.IsOn = false;
    }

    // Until somebody opens it.
    async Task Sing(Sound tune)
    {
        var song = Play(tune, speed: 1);
        await Until(() => Door.IsOpen);
        song.Stop();
    }

    protected override Task Rattle()
    {
        steam.Burst(6);
        return base.Rattle();
    }
}
