using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The pixels of one picture, in each size in which it is shown.</summary>
sealed class Rasters(Picture picture, bool waits) : IDisposable
{
    // Stretched further a picture looks blurred, shrunk further its fine lines break.
    const float Stretch = 1.1f, Shrink = 1.5f;
    const float LongestSide = 4096;
    const int StripHeight = 128;                     // a large picture is drawn in strips, side by side

    sealed class Raster(SKImage image)
    {
        public readonly SKImage Image = image;
        public readonly int Width = image.Width;
        public bool IsAsked = true;
    }

    // The narrowest first.
    readonly List<Raster> drawn = [];
    readonly float widest = picture.WidthIn(LongestSide);
    Task<SKImage>? coming;

    public bool IsBusy => coming is { IsCompleted: false };

    public SKImage? Find(float pixelWidth)
    {
        Take();
        // A hair over a whole pixel comes from rounding.
        var width = (int)Math.Clamp(MathF.Ceiling(pixelWidth - 0.01f), 1, widest);
        var best = Closest(width);
        if (coming is null && (best is null || width > best.Width * Stretch || best.Width > width * Shrink))
        {
            Start(width);
            if (waits) best = Closest(width);
        }
        if (best is null) return null;
        best.IsAsked = true;
        return best.Image;
    }

    /// <summary>Drops the sizes that nobody asked for since the last sweep. False if none is left.</summary>
    public bool Sweep()
    {
        Take();
        foreach (var raster in drawn)
            if (!raster.IsAsked) raster.Image.Dispose();
        drawn.RemoveAll(static raster => !raster.IsAsked);
        foreach (var raster in drawn) raster.IsAsked = false;
        return drawn.Count > 0 || coming is not null;
    }

    public void Dispose()
    {
        foreach (var raster in drawn) raster.Image.Dispose();
    }

    Raster? Closest(int width)
    {
        foreach (var raster in drawn)
            if (width <= raster.Width * Stretch) return raster;
        return drawn.Count > 0 ? drawn[^1] : null;
    }

    void Start(int width)
    {
        coming = waits ? Task.FromResult(Draw(width)) : Task.Run(() => Draw(width));
        if (waits) Take();
    }

    void Take()
    {
        if (coming is not { IsCompleted: true }) return;
        drawn.Add(new(coming.GetAwaiter().GetResult()));
        drawn.Sort(static (one, other) => one.Width.CompareTo(other.Width));
        coming = null;
    }

    SKImage Draw(int width)
    {
        // A child's first press asks what the picture covers: that is known by then.
        picture.Covers(default);
        var height = Math.Max(1, (int)MathF.Round(width * picture.Size.Y / picture.Size.X));
        using var pixels = new SKBitmap(new SKImageInfo(width, height));
        Parallel.For(0, (height + StripHeight - 1) / StripHeight, strip => DrawStrip(pixels, strip * StripHeight));
        pixels.SetImmutable();                       // else the image would be a copy
        return SKImage.FromBitmap(pixels);
    }

    void DrawStrip(SKBitmap pixels, int top)
    {
        var info = pixels.Info with { Height = Math.Min(StripHeight, pixels.Height - top) };
        using var surface = SKSurface.Create(info, pixels.GetAddress(0, top), pixels.RowBytes);
        surface.Canvas.Clear();
        surface.Canvas.Translate(0, -top);
        surface.Canvas.Scale(pixels.Width / picture.Size.X, pixels.Height / picture.Size.Y);
        picture.Draw(surface.Canvas);
    }
}
