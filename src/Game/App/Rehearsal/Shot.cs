/*
 * Paints the current state of a loop into an image, saves images as PNG and lays several out on
 * one sheet. Take uses the painter and picture store that this object owns until Dispose; Save and
 * Sheet are static and need neither. Images are handed to the caller, who disposes of them.
 */
using SkiaSharp;
namespace Pipkin;

/// <summary>Draws moments of the game without a window.</summary>
public sealed class Shot : IDisposable
{
    readonly PictureStore pictures = new(waits: true);
    readonly Painter painter;

    public Shot() => painter = new(pictures);

    public SKImage Take(Loop loop, int width = 1920)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, width * 9 / 16));
        surface.Canvas.Clear(SKColors.White);
        // Scenes have their origin in the middle and are 1920 wide: at a width of 960 the origin
        // moves to (480, 270) and lengths halve.
        surface.Canvas.Translate(width / 2f, width * 9 / 32f);
        surface.Canvas.Scale(width / 1920f);
        Iris.Paint(loop, painter, surface.Canvas, isPixelTrue: false);
        return surface.Snapshot();
    }

    public static void Save(SKImage image, string file)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        png.SaveTo(output);
    }

    /// <summary>At most twenty moments from first to last, in rows of four.</summary>
    public static SKImage Sheet(IReadOnlyList<SKImage> moments)
    {
        const int most = 20, columns = 4, width = 480, height = 270, gap = 6;
        // Spread evenly with the first and last kept: of 39 moments it takes 0, 2, 4 and so on to
        // 38.
        if (moments.Count > most) moments = [.. Enumerable.Range(0, most).Select(i => moments[i * (moments.Count - 1) / (most - 1)])];
        var rows = (moments.Count + columns - 1) / columns;
        // With no moments there is still one blank row, because a surface can't be made without
        // height.
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + gap), Math.Max(1, rows) * (height + gap)));
        for (var i = 0; i < moments.Count; i++)
            surface.Canvas.DrawImage(moments[i], SKRect.Create(i % columns * (width + gap), i / columns * (height + gap), width, height),
                new SKSamplingOptions(SKCubicResampler.Mitchell));
        return surface.Snapshot();
    }

    public void Dispose()
    {
        painter.Dispose();
        pictures.Dispose();
    }
}
