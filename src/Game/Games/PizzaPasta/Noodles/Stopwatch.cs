using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Counts seconds and their hundredths from the first turn of the crank.</summary>
sealed class Stopwatch : Item
{
    static readonly string[] digits = [.. Enumerable.Range(0, 10).Select(static digit => $"{digit}")];
    readonly Label seconds, tenths, hundredths;
    float time;

    public Stopwatch(Thing panel, float x, float y) : base(panel, Pictures.Stopwatch, x, y, 250)
    {
        (seconds, tenths, hundredths) = (Write("0", -46), Write("0", 0), Write("0", 26));
        Write(".", -24);
        Write("s", 50);
    }

    public bool Runs { get; set; }

    Label Write(string text, float x) => new(this, text, x, 0, 30, SKColors.White, Palette.Coral.Line, order: 1);

    protected override void Advance(float passed)
    {
        base.Advance(passed);
        if (!Runs) return;
        time += passed;
        foreach (var (label, part) in (ReadOnlySpan<(Label, float)>)[(seconds, time), (tenths, time * 10), (hundredths, time * 100)]) label.Text = digits[(int)part % 10];
    }
}
