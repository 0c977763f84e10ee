namespace Pipkin.Kit;

/// <summary>The upper part of a fridge. Frost grows over what stands in it.</summary>
public sealed class Freezer : Cabinet
{
    const float Wide = 560, Unit = Wide / 760;
    readonly Image frost, knob;

    public Freezer(Thing parent, float x, float y, int order = 1) : base(parent, x, y, Loops.FreezerHum, order)
    {
        _ = new Image(this, Interface.Shadow, 70 * Unit, -460 * Unit, 0.8f * Wide, order: -3) { LetsPressesThrough = true };
        Inside = new(this, 70 * Unit, 155 * Unit);
        frost = new(this, Appliances.FridgeFrost, width: Wide, order: 1) { Opacity = 0, LetsPressesThrough = true };
        Door = new(this, Appliances.FridgeClosed, Appliances.FridgeFreezerOpen, Wide, order: 2, orderOpen: -1) { Sound = Effects.FreezerDoor };
        Switch = knob = new(this, Appliances.OvenKnob, 50 * Unit, -60 * Unit, 150 * Unit, order: 3);
    }

    public override Vector2 Extent => new(380 * Unit, 480 * Unit);
    protected override float Room => 380 * Unit;
    protected override float BarHeight => 530 * Unit;

    protected override async Task Show(bool isOn)
    {
        Scene.Speaker.Play(Effects.Switch);
        await knob.TurnTo(isOn ? -90 : 0, 0.3f);
    }

    protected override void Working(float seconds)
    {
        Alongside(frost.FadeTo(1, seconds, ease: Ease.Linear));
        Alongside(knob.TurnTo(0, seconds, ease: Ease.Linear));
    }
}
