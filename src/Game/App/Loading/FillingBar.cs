using SkiaSharp;
namespace Pipkin;

/// <summary>A bar that is full after five seconds, and says how far it is.</summary>
sealed class FillingBar : Thing
{
    public const float Seconds = 5;
    readonly ProgressBar bar;
    readonly Label percent;

    public FillingBar(Thing parent, float x, float y, Picture colour, SKColor line) : base(parent, x, y, Layers.Controls)
    {
        bar = new(this, 0, 0, 1100, colour) { Scale = Vector2.One, Part = 0 };
        percent = new(this, "0%", 0, 0, 50, SKColors.White, line, Layers.Controls + 1);
    }

    public float Part => bar.Part;

    protected override void Advance(float seconds)
    {
        percent.Text = $"{MathF.Round(bar.Part * 100)}%";
        bar.Part = MathF.Min(1, bar.Part + seconds / Seconds);
    }
}
