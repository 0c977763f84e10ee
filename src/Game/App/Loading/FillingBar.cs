using SkiaSharp;
namespace Pipkin;

/// <summary>A bar that fills slowly while there is work, quicker with some help, and runs to its end when all is done.</summary>
sealed class FillingBar : Thing
{
    const float Working = 5, Help = 0.2f;
    readonly ProgressBar bar;
    readonly Label percent;
    float help, seconds = Working;

    public FillingBar(Thing parent, float x, float y, Picture colour, SKColor line) : base(parent, x, y, Layers.Controls)
    {
        bar = new(this, 0, 0, 1100, colour) { Scale = Vector2.One, Part = 0 };
        percent = new(this, "0%", -425, 0, 50, SKColors.White, line, Layers.Controls + 1);
    }

    public float Part => bar.Part;

    /// <summary>Fills a fifth of it within a moment.</summary>
    public void Push() => help += Help;

    /// <summary>All of it is full within this time.</summary>
    public void Finish(float within = 0.5f) => seconds = within;

    protected override void Advance(float passed)
    {
        var push = MathF.Min(help, passed);
        help -= push;
        bar.Part = MathF.Min(1, bar.Part + push + passed / seconds);
        if (percent.Seen is null || percent.Seen == percent.Picture) percent.Text = $"{MathF.Round(bar.Part * 100)}%";
    }
}
