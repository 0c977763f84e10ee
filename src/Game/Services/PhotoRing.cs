using SkiaSharp;
namespace Pipkin.Services;

/// <summary>Photos in a ring, the newest first. What can't be read is passed over.</summary>
public sealed class PhotoRing(IEnumerable<string> found, Func<string, int, SKImage?> read)
{
    const long MostPixels = 100_000_000;             // more would fill the memory of a small machine
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.Linear);
    readonly List<string> files = [.. found];
    Task<SKImage[]> reading = Task.FromResult<SKImage[]>([]);

    public int Count => files.Count;

    /// <summary>The place in the ring that lies so far from another one.</summary>
    public int Step(int from, int by) => Count == 0 ? 0 : (from + by % Count + Count) % Count;

    /// <summary>So many from this place on, each once, read beside the frame loop and kept no wider than this.</summary>
    public Task<SKImage[]> Read(int first, int most, int width) => reading = Count == 0 ? Task.FromResult<SKImage[]>([])
        : reading.ContinueWith(_ => ReadAll(first, most, width), TaskScheduler.Default);

    SKImage[] ReadAll(int first, int most, int width)
    {
        List<SKImage> images = [];
        while (images.Count < Math.Min(most, Count))
        {
            var place = Step(first, images.Count);
            if (read(files[place], width) is { } image) images.Add(image);
            else files.RemoveAt(place);
        }
        return [.. images];
    }

    /// <summary>A picture that was taken in the game, and is whole.</summary>
    public static SKImage? ReadOwn(string file, int width)
    {
        using var codec = SKCodec.Create(file);
        if (codec is not { Info: { Width: Photos.Width, Height: Photos.Height } }) return null;
        using var pixels = new SKBitmap(codec.Info);
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success) return null;
        using var whole = SKImage.FromBitmap(pixels);
        return Fit(whole, width);
    }

    /// <summary>A picture of any kind and shape, upright as its camera was held.</summary>
    public static SKImage? ReadAny(string file, int width)
    {
        using var picture = SKImage.FromEncodedData(file);
        if (picture is null || (long)picture.Width * picture.Height > MostPixels) return null;
        using var whole = picture.ToRasterImage(true);
        return whole is null ? null : Fit(whole, width);
    }

    /// <summary>All of it, as large as there is room, on white paper.</summary>
    static SKImage Fit(SKImage picture, int width)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, width * Photos.Height / Photos.Width));
        surface.Canvas.Clear(SKColors.White);
        surface.Canvas.DrawImage(picture, surface.Canvas.LocalClipBounds.AspectFit(new(picture.Width, picture.Height)), smooth);
        return surface.Snapshot();
    }
}
