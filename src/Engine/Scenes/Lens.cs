using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A mask as clear as glass: what lies behind it is seen through it, larger, and out of its place.</summary>
public sealed class Lens(Thing parent, Picture shape, float x = 0, float y = 0, float? width = null, int order = 0) : Mask(parent, shape, x, y, width, order)
{
    const float Larger = 1.16f, Noticeable = 0.5f;
    SKImageFilter? filter;
    Vector2 offset;

    /// <summary>How far out of its place all is seen.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (Vector2.Distance(offset, value) < Noticeable) return;
            offset = value;
            filter?.Dispose();
            filter = null;
        }
    }

    private protected override void OpenLayer(SKCanvas canvas)
    {
        filter ??= SKImageFilter.CreateMatrix(new SKMatrix(Larger, 0, offset.X, 0, Larger, -offset.Y, 0, 0, 1), new SKSamplingOptions(SKFilterMode.Linear));
        canvas.SaveLayer(new SKCanvasSaveLayerRec { Backdrop = filter });
    }
}
