/*
 * While IsOn, it leaves a puff at its place every 0.03 seconds. The particles belong to the
 * plane's parent and not to the plane, so they stay behind.
 */
namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Coloured smoke, which shows where something has flown.</summary>
sealed class Trail(Thing plane, Palette colour) : Thing(plane)
{
    const float Gap = 0.03f;
    readonly Particles smoke = new(plane.Parent!, new(Pictures.Smoke.Recoloured(Palette.Red, colour))
    {
        Width = (40, 85), Life = (0.8f, 1.3f), Speed = (0, 30), Gravity = 0, Opacity = 0.6f,
    });
    float due;

    public bool IsOn { private get; set; }

    protected override void Advance(float seconds)
    {
        if (!IsOn) return;
        // What is left over stays in due: from zero, a step of 0.1 seconds gives three puffs and
        // keeps 0.01.
        for (due += seconds; due >= Gap; due -= Gap) smoke.Burst(1, smoke.ToLocal(Place));
    }
}
