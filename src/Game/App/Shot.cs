/*
 * Paints the scenes of a loop, one over the other in their order, into an image that the caller
 * owns, and saves such images as PNG.
 */
using SkiaSharp;
namespace Pipkin;

/// <summary>Draws moments of a scene to PNG files, without a window.</summary>
public sealed class Shot : IDisposable
{
    readonly PictureStore pictures = new(waits: true);
    readonly Painter painter;

    public Shot() => painter = new(pictures);

    public SKImage Take(Loop loop, int width = 1920)
    {
        var height = width * 9 / 16;
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Clear(SKColors.White);
        // Moves the origin to the middle before scaling, so the shift counts in pixels of the
        // image: 480 and 270 at a width of 960.
        surface.Canvas.Translate(width / 2f, height / 2f);
        surface.Canvas.Scale(width / 1920f);
        foreach (var scene in loop.Scenes) painter.Paint(scene, surface.Canvas, isPixelTrue: false);
        return surface.Snapshot();
    }

    public static void Save(SKImage image, string file)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        png.SaveTo(output);
    }

    public void Dispose()
    {
        // The painter goes first, as it was built on the store.
        painter.Dispose();
        pictures.Dispose();
    }
}
