namespace Pipkin.Kit;

/// <summary>A stove with a knob. Flame and sound belong to it and leave with it.</summary>
public sealed class Stove : Thing
{
    const float On = -90, Wide = 620, Unit = Wide / 800, Ring = (255 - 140) * Unit;
    readonly Image glow;
    readonly Thing behind, before;
    readonly Noise fire;

    public Stove(Thing parent, float x, float y, int order = 0) : base(parent, x, y, order)
    {
        _ = new Image(this, Interface.Shadow, 0, -190, Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.StoveOff, width: Wide, order: -2);
        glow = new(this, Appliances.StoveGlowing, width: Wide, order: -1) { Opacity = 0 };
        behind = Flames(Appliances.StoveFlamesBack);
        before = Flames(Appliances.StoveFlamesFront);
        Top = new(this, 0, Ring);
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
        Alongside(behind.FadeTo(1));
        Alongside(before.FadeTo(1));
        await Switch.TurnTo(On, 0.3f);
    }

    public async Task TurnOff()
    {
        (IsOn, fire.IsOn) = (false, false);
        Scene.Speaker.Play(Effects.StoveOff);
        Alongside(glow.FadeTo(0));
        Alongside(behind.FadeTo(0));
        Alongside(before.FadeTo(0));
        await Switch.TurnTo(0, 0.3f);
    }

    Thing Flames(Picture picture)
    {
        var flames = new Thing(this, 0, Ring) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(flames, picture, 0, -Ring, Wide);
        return flames;
    }

    // They lick up, those behind never together with those before.
    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        behind.Scale = new(1 + 0.02f * MathF.Sin(now * 9), 1 + 0.12f * MathF.Sin(now * 13));
        before.Scale = new(1 - 0.02f * MathF.Sin(now * 8), 1 + 0.12f * MathF.Cos(now * 11));
    }
}
