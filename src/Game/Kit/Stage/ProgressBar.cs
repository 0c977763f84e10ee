namespace Pipkin.Kit;

/// <summary>Shows how far something has come.</summary>
public sealed class ProgressBar : Thing
{
    const float From = 36f / 900, To = 864f / 900, Going = 0.3f;
    readonly Image fill;

    public ProgressBar(Thing parent, float x, float y, float width = 560, Picture? colour = null) : base(parent, x, y, Layers.Controls)
    {
        (Scale, LetsPressesThrough, IsOnTop) = (Vector2.Zero, true, true);      // what flies away passes behind it
        _ = new Image(this, Interface.ProgressFrame, width: width);
        fill = new(this, colour ?? Interface.ProgressFillGreen, width: width) { Fill = 0 };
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
}
