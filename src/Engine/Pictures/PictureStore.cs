using System.Collections.Concurrent;
using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Draws each picture once, as large as it is shown, off the frame loop, and keeps it while its scene lives.</summary>
public sealed class PictureStore(bool waits = false) : IDisposable
{
    const int Widest = 4096;

    sealed class Raster
    {
        public SKImage? Image;
        public int Wanted;
        public bool IsUsed;
    }

    readonly Dictionary<Picture, Raster> rasters = [];
    readonly ConcurrentQueue<(Raster Raster, SKImage Image)> made = new();
    int underWay;

    /// <summary>How many pictures are being drawn at this moment.</summary>
    public int Left => underWay;

    /// <summary>The picture at about this width, or as it was before while a sharper one is made; nothing at first sight.</summary>
    public SKImage? Find(Picture picture, float pixels)
    {
        if (!rasters.TryGetValue(picture, out var raster)) rasters[picture] = raster = new();
        raster.IsUsed = true;
        if (pixels > raster.Wanted * 1.1f && raster.Wanted < Widest) Make(picture, raster, Math.Min(Widest, (int)MathF.Ceiling(pixels)));
        if (!made.IsEmpty) TakeOver();
        return raster.Image;
    }

    void Make(Picture picture, Raster raster, int width)
    {
        raster.Wanted = width;
        if (waits) { Replace(raster, Draw(picture, width)); return; }
        Interlocked.Increment(ref underWay);
        ThreadPool.QueueUserWorkItem(_ =>
        {
            try { made.Enqueue((raster, Draw(picture, width))); }
            finally { Interlocked.Decrement(ref underWay); }
        });
    }

    // Only the frame loop changes what is shown: a picture is never thrown away while it is drawn.
    void TakeOver()
    {
        while (made.TryDequeue(out var done)) Replace(done.Raster, done.Image);
    }

    static void Replace(Raster raster, SKImage image)
    {
        if (raster.Image is { } old && old.Width > image.Width) { image.Dispose(); return; }
        raster.Image?.Dispose();
        raster.Image = image;
    }

    /// <summary>Throws away what was not shown since the last time.</summary>
    public void Sweep()
    {
        TakeOver();
        foreach (var (picture, raster) in rasters)
        {
            if (!raster.IsUsed && raster.Image is not null) { raster.Image.Dispose(); rasters.Remove(picture); }
            raster.IsUsed = false;
        }
    }

    static SKImage Draw(Picture picture, int width)
    {
        var scale = width / picture.Size.X;
        using var surface = SKSurface.Create(new SKImageInfo(width, Math.Max(1, (int)MathF.Ceiling(picture.Size.Y * scale))));
        surface.Canvas.Scale(scale);
        picture.Draw(surface.Canvas);
        return surface.Snapshot();
    }

    public void Dispose()
    {
        TakeOver();
        foreach (var raster in rasters.Values) raster.Image?.Dispose();
        rasters.Clear();
    }
}
