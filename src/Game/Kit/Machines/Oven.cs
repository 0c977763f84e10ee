namespace Pipkin.Kit;

/// <summary>An oven with a window. Its knob runs back like a kitchen timer while something bakes.</summary>
public sealed class Oven : Cabinet
{
    const float Wide = 560, Unit = Wide / 760;
    readonly Image light, knob;
    readonly Particles steam;

    public Oven(Thing parent, float x, float y, int order = 1) : base(parent, x, y, Loops.OvenHum, order)
    {
        _ = new Image(this, Interface.Shadow, 0, -430 * Unit, Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.OvenBody, width: Wide, order: -2);
        light = new(this, Appliances.OvenLight, width: Wide, order: -1) { Opacity = 0 };
        _ = new Image(this, Appliances.OvenRack, width: Wide, order: -1);
        Inside = new(this, 0, 10 * Unit);
        Door = new(this, Appliances.OvenDoorClosed, Appliances.OvenDoorOpen, Wide, order: 2, orderOpen: -1);
        Switch = knob = new(this, Appliances.OvenKnob, 205 * Unit, 283 * Unit, 130 * Unit, order: 3);
        _ = new Image(this, Appliances.OvenKnob, -205 * Unit, 283 * Unit, 110 * Unit, order: 3);
        steam = new(this, Sprays.Steam, y: 440 * Unit, order: 4);
    }

    public override Vector2 Extent => new(380 * Unit, 450 * Unit);
    protected override float Room => 400 * Unit;
    protected override float BarHeight => 500 * Unit;

    protected override async Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Switch);
        steam.Flows = isOn;
        Alongside(light.FadeTo(isOn ? 1 : 0));
        await knob.TurnTo(isOn ? -90 : 0, 0.3f);
    }

    protected override void Working(float seconds) => Alongside(knob.TurnTo(0, seconds, ease: Ease.Linear));
}
