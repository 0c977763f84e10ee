namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>It naps above the greenhouse. Touched, it wakes up, and what stands below it boils. Under a leaf it falls asleep again.</summary>
sealed class Sun : Machine
{
    const float Wide = 370;
    readonly Image face, shine;

    public Sun(Panel panel, float x, float y) : base(panel, x, y, Loops.OvenHum, order: 0)
    {
        shine = new(this, Pictures.Sunshine, 0, -265, 720, order: -1) { Opacity = 0, LetsPressesThrough = true };
        Switch = face = new Image(this, Pictures.SunAsleep, width: Wide);
    }

    protected override float BarHeight => -190;

    protected override async Task Show(bool isOn)
    {
        Play(isOn ? Effects.Yawn : Effects.Snore);
        face.Picture = isOn ? Pictures.SunAwake : Pictures.SunAsleep;
        shine.FadeTo(isOn ? 1 : 0);
        await face.Squash(0.2f);
    }

    // Its rays turn to and fro, and asleep it breathes.
    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        face.Turn = IsOn ? 7 * MathF.Sin(3 * now) : 0;
        face.Scale = new(1 + (IsOn ? 0 : 0.03f * MathF.Sin(2 * now)));
    }
}
