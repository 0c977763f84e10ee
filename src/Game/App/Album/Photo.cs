using SkiaSharp;
namespace Pipkin;

/// <summary>A picture from a file, on its print.</summary>
sealed class Photo(Print print, SKImage image) : Thing(print, 0, print.Middle), IDisposable
{
    /// <summary>How many pixels wide it is read.</summary>
    public const int Small = 480, Large = 1440;
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    static readonly SKPaint paint = new() { IsAntialias = true };
    readonly SKRect place = SKRect.Create(-print.Inside / 2, -print.Inside * 9 / 32, print.Inside, print.Inside * 9 / 16);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        painter.Canvas.DrawImage(image, place, smooth, paint);
    }

    /// <summary>Gives its pixels back at once: a child leafs through hundreds of pictures.</summary>
    public void Dispose()
    {
        Remove();
        image.Dispose();
    }
}
