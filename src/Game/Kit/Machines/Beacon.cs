namespace Pipkin.Kit;

/// <summary>A knob glows on and off when its turn has come: nobody has to look for it.</summary>
public sealed class Beacon : Image
{
    public Beacon(Thing knob) : this(knob, knob.Hull ?? (-knob.Extent, knob.Extent)) { }

    Beacon(Thing knob, (Vector2 Low, Vector2 High) drawn) : base(knob, Interface.GlowRing, order: -1)
    {
        var size = drawn.High - drawn.Low;
        (Position, Width) = ((drawn.Low + drawn.High) / 2, 1.7f * MathF.Max(size.X, size.Y));
        (Opacity, LetsPressesThrough) = (0, true);
    }

    protected override void Advance(float seconds) => Opacity = Scene.Hint?.Has(Parent!) == true ? 0.6f - 0.4f * MathF.Cos(Scene.Clock.Now * 7) : 0;
}
