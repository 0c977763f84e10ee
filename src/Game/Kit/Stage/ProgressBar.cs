namespace Pipkin.Kit;

/// <summary>Shows how far something has come, in the colour of its room. Where something lives there, that runs along.</summary>
public sealed class ProgressBar : Thing
{
    const float From = 36f / 900, To = 864f / 900, Going = 0.3f;
    readonly Image fill;
    readonly Image? runner;

    public ProgressBar(Thing parent, float x, float y, float width = 560, Picture? colour = null) : base(parent, x, y, Layers.Controls)
    {
        (Scale, LetsPressesThrough, IsOnTop) = (Vector2.Zero, true, true);      // what flies away passes behind it
        var kitchen = (Scene as Game)?.Kitchen;
        _ = new Image(this, Interface.ProgressFrame, width: width);
        fill = new(this, colour ?? Interface.ProgressFillGreen.Recoloured(Palette.Leaf, kitchen?.Enamel ?? Palette.Leaf), width: width) { Fill = 0 };
        if (kitchen?.Joy is { } joy) runner = new(this, joy, width: 0.17f * width);
    }

    public float Part
    {
        get => (fill.Fill - From) / (To - From);
        set => fill.Fill = float.Lerp(From, To, value);
    }

    public Motion Show() => ScaleTo(1, Going, ease: Ease.Back);
    public Motion Hide() => ScaleTo(0, Going);

    /// <summary>Appears, fills, and goes, all in this time.</summary>
    public async Task Run(float seconds)
    {
        Part = 0;
        Show();
        await fill.FillTo(To, seconds - Going, ease: Ease.Linear);
        await Hide();
    }

    protected override void Advance(float seconds)
    {
        runner?.Position = new((MathF.Max(From, fill.Fill) - 0.5f) * fill.Width, 0);
        runner?.Turn = -360 * fill.Fill;
    }
}
