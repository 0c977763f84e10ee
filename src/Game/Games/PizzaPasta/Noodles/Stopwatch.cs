using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Counts seconds and their hundredths while it runs.</summary>
sealed class Stopwatch : Image
{
    static readonly string[] digits = [.. Enumerable.Range(0, 10).Select(static digit => $"{digit}")];
    readonly Label seconds, tenths, hundredths;
    float time;

    public Stopwatch(Thing paw) : base(paw, Pictures.Stopwatch, 0, 40, 190)
    {
        (seconds, tenths, hundredths) = (Write("0", -38), Write("0", -3), Write("0", 18));
        Write(".", -21);
        Write("s", 39);
    }

    public bool Runs { get; set; }

    Label Write(string text, float x) => new(this, text, x, 0, 22, SKColors.White, Palette.Coral.Line, order: 1);

    protected override void Advance(float passed)
    {
        if (!Runs) return;
        time += passed;
        foreach (var (label, part) in (ReadOnlySpan<(Label, float)>)[(seconds, time), (tenths, time * 10), (hundredths, time * 100)]) label.Text = digits[(int)part % 10];
    }
}
