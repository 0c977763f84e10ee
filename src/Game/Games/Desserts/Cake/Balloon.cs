namespace Pipkin.Games.Desserts.Cake;

/// <summary>A balloon full of cream. It grows from its neck, and trembles before it bursts.</summary>
sealed class Balloon : Image
{
    const float Limp = 0.42f, Neck = 0.325f, Body = 0.69f;       // how far its neck is below its middle, in widths, and how much of it isn't string
    readonly Vector2 neck;

    public Balloon(Panel panel, Palette colour, Vector2 neck) : base(panel, Art.Garden.Balloon.Recoloured(Palette.Red, colour), width: 390, order: 5)
    {
        (this.neck, Fill, FillFrom, IsVisible) = (neck, Body, FillFrom.Top, false);
        Swell(0);
    }

    public Task Tie()
    {
        Swell(0);
        return this.PopUp();
    }

    /// <param name="part">From 0 to 1.</param>
    public void Swell(float part)
    {
        Scale = float.Lerp(Limp, 1, part) * new Vector2(1 + 0.2f * part, 1);
        Position = neck + new Vector2(0, Neck * Width * Scale.Y);
        Turn = 4 * part * MathF.Sin(50 * part);
    }

    public void Burst()
    {
        Play(Effects.Pop, speed: 0.6f);
        Play(Effects.Splash);
        IsVisible = false;
    }
}
