namespace Pipkin.Kit;

/// <summary>A stove with a knob. Flame and sound belong to it and leave with it.</summary>
public sealed class Stove : Thing
{
    const float On = -90, Wide = 620, Unit = Wide / 800;
    readonly Image glow;
    readonly Thing flames;
    readonly Noise fire;

    public Stove(Thing parent, float x, float y, int order = 0) : base(parent, x, y, order)
    {
        _ = new Image(this, Interface.Shadow, 0, -190, Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.StoveOff, width: Wide, order: -2);
        glow = new(this, Appliances.StoveGlowing, width: Wide, order: -1) { Opacity = 0 };
        flames = new(this) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(flames, Appliances.StoveFlamesBack, width: Wide);
        Top = new(this, 0, (255 - 140) * Unit);
        _ = new Image(flames, Appliances.StoveFlamesFront, width: Wide);
        Switch = new Image(this, Appliances.StoveKnob, 0, (255 - 365) * Unit, 170 * Unit, order: 2);
        fire = new(this, Loops.StoveFire);
    }

    /// <summary>Where a pan stands.</summary>
    public Thing Top { get; }
    public Thing Switch { get; }
    public bool IsOn { get; private set; }

    public Task Toggle() => IsOn ? TurnOff() : TurnOn();

    public async Task TurnOn()
    {
        (IsOn, fire.IsOn) = (true, true);
        Scene.Speaker.Play(Effects.StoveOn);
        Alongside(glow.FadeTo(1));
        Alongside(flames.FadeTo(1));
        await Switch.TurnTo(On, 0.3f);
    }

    public async Task TurnOff()
    {
        (IsOn, fire.IsOn) = (false, false);
        Scene.Speaker.Play(Effects.StoveOff);
        Alongside(glow.FadeTo(0));
        Alongside(flames.FadeTo(0));
        await Switch.TurnTo(0, 0.3f);
    }
}
