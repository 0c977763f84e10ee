namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight bars in the colours of the eight cups. Whoever touches one hears its note.</summary>
sealed class Xylophone : Thing
{
    const float Step = 132;
    readonly Image[] bars;
    readonly Particles song;

    public Xylophone(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Pictures.XylophoneFrame, 3.5f * Step, 0, 8.3f * Step, order: -1) { IsFixed = true };
        bars = [.. Cup.Colours.Select((colour, i) =>
            new Image(this, Pictures.XylophoneBar.Recoloured(Palette.Pink, colour), i * Step, 0, Step - 4) { Scale = new(1, 1.5f - 0.06f * i) })];
        song = new(this, Melody.Notes, order: 9);
    }

    public IEnumerable<Thing> Bars => bars;

    /// <summary>The middle of this bar, or between two of them.</summary>
    public float At(float number) => Position.X + number * Step;

    public void Strike(int number)
    {
        Scene.PlayNote(Effects.Chime, number);
        bars[number].Punch(0.14f);
        song.Position = bars[number].Position;
        song.Burst(1);
    }

    public void Strike(Thing bar) => Strike(Array.IndexOf(bars, bar));

    /// <summary>From the lowest note to the highest.</summary>
    public async Task RunUp()
    {
        for (var i = 0; i < bars.Length; i++)
        {
            Strike(i);
            await After(0.07f);
        }
    }
}
