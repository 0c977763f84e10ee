namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Eight bars in the colours of the eight cups.</summary>
sealed class Xylophone : Thing
{
    const float Step = 133;

    public Xylophone(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Pictures.XylophoneFrame, 3.5f * Step, 0, 8.3f * Step, order: -1) { IsFixed = true };
        Bars = [.. Enumerable.Range(0, Cup.Colours.Length).Select(note => new Bar(this, note, note * Step))];
    }

    public IReadOnlyList<Bar> Bars { get; }

    /// <summary>From the lowest note to the highest.</summary>
    public Task RunUp() => InARow(Bars, 0.07f, static bar => bar.Ring());
}
