using SkiaSharp;
namespace Pipkin;

/// <summary>A bar that is full after five seconds, or sooner with some help, and says how far it is.</summary>
sealed class FillingBar : Thing
{
    const float Seconds = 5, Help = 0.2f;
    readonly ProgressBar bar;
    readonly Label percent;
    float help;

    public FillingBar(Thing parent, float x, float y, Picture colour, SKColor line) : base(parent, x, y, Layers.Controls)
    {
        bar = new(this, 0, 0, 1100, colour) { Scale = Vector2.One, Part = 0 };
        percent = new(this, "0%", 0, 0, 50, SKColors.White, line, Layers.Controls + 1);
    }

    public float Part => bar.Part;

    /// <summary>Fills a fifth of it within a moment.</summary>
    public void Push() => help += Help;

    protected override void Advance(float seconds)
    {
        percent.Text = $"{MathF.Round(bar.Part * 100)}%";
        var push = MathF.Min(help, seconds);
        help -= push;
        bar.Part = MathF.Min(1, bar.Part + push + seconds / Seconds);
    }
}
