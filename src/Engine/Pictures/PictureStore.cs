using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Turns pictures into pixels off the frame loop, as large as they are shown, and keeps them while scenes show them. Used by the frame loop alone.</summary>
/// <param name="waits">Draws on the spot instead, so that the very first frame is complete.</param>
public sealed class PictureStore(bool waits = false) : IDisposable
{
    const float LongestSide = 4096;
    const float Blur = 1.1f;

    sealed class Raster
    {
        public SKImage? Image;
        public Task<SKImage>? Coming;
        public bool IsAsked;
    }

    readonly Dictionary<Picture, Raster> rasters = [];

    /// <summary>How many pictures are still being drawn.</summary>
    public int Left => rasters.Values.Count(static raster => raster.Coming is { IsCompleted: false });
    public bool IsBusy => Left > 0;

    /// <summary>The picture this many pixels wide, or a smaller one while that is being drawn; nothing yet at first sight.</summary>
    public SKImage? Find(Picture picture, float pixelWidth)
    {
        if (!rasters.TryGetValue(picture, out var raster)) rasters.Add(picture, raster = new());
        raster.IsAsked = true;
        if (raster.Coming is { IsCompleted: true }) Take(raster);
        var width = Math.Min(pixelWidth, LongestSide * Math.Min(1, picture.Size.X / picture.Size.Y));
        if (raster.Coming is null && (raster.Image is null || width > raster.Image.Width * Blur)) Make(picture, raster, Math.Max(1, (int)MathF.Ceiling(width - 0.01f)));
        return raster.Image;
    }

    /// <summary>Has the picture drawn before it is shown.</summary>
    public void Prepare(Picture picture, float pixelWidth) => Find(picture, pixelWidth);

    /// <summary>Drops every picture that nobody asked for since the last sweep.</summary>
    public void Sweep()
    {
        foreach (var (picture, raster) in rasters)
        {
            if (!raster.IsAsked && raster.Coming is null or { IsCompleted: true })
            {
                Drop(raster);
                rasters.Remove(picture);
            }
            raster.IsAsked = false;
        }
    }

    public void Dispose()
    {
        foreach (var raster in rasters.Values) Drop(raster);
        rasters.Clear();
    }

    void Make(Picture picture, Raster raster, int width)
    {
        if (!waits) { raster.Coming = Task.Run(() => Draw(picture, width)); return; }
        raster.Image?.Dispose();
        raster.Image = Draw(picture, width);
    }

    static void Take(Raster raster)
    {
        raster.Image?.Dispose();
        raster.Image = raster.Coming!.GetAwaiter().GetResult();
        raster.Coming = null;
    }

    static void Drop(Raster raster)
    {
        raster.Image?.Dispose();
        raster.Coming?.ContinueWith(static drawn => drawn.Result.Dispose());
    }

    static SKImage Draw(Picture picture, int width)
    {
        var height = Math.Max(1, (int)MathF.Round(width * picture.Size.Y / picture.Size.X));
        using var surface = SKSurface.Create(new SKImageInfo(width, height));
        surface.Canvas.Scale(width / picture.Size.X, height / picture.Size.Y);
        picture.Draw(surface.Canvas);
        // A child's first press asks for its outline: that is ready by then.
        picture.Covers(default);
        return surface.Snapshot();
    }
}
