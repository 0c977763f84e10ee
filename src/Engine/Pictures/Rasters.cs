using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The pixels of one picture, in each size in which it is shown.</summary>
sealed class Rasters(Picture picture, bool waits) : IDisposable
{
    // Stretched further a picture looks blurred, shrunk further its fine lines break.
    const float Stretch = 1.1f, Shrink = 1.5f;

    sealed class Raster(SKImage image)
    {
        public readonly SKImage Image = image;
        public readonly int Width = image.Width;
        public bool IsAsked = true;
    }

    // The narrowest first.
    readonly List<Raster> drawn = [];
    readonly float widest = picture.WidthIn(Edges.LongestSide);
    Task<SKImage>? coming;

    public bool IsBusy => coming is { IsCompleted: false };

    public SKImage? Find(float pixelWidth)
    {
        Take();
        var width = Math.Min(Edges.Whole(pixelWidth), (int)widest);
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
        return new Edges(new(width, 0), new(0, Math.Max(1, MathF.Round(width * picture.Size.Y / picture.Size.X)))).Draw(picture);
    }
}
