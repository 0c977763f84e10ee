using SkiaSharp;
namespace Pipkin.Services;

/// <summary>Photos in a ring, the newest first. What can't be read is passed over.</summary>
public sealed class PhotoRing(IEnumerable<string> found)
{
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
            if (Read(files[place], width) is { } image) images.Add(image);
            else files.RemoveAt(place);
        }
        return [.. images];
    }

    static SKImage? Read(string file, int width)
    {
        using var codec = SKCodec.Create(file);
        if (codec is not { Info: { Width: Photos.Width, Height: Photos.Height } }) return null;
        using var pixels = new SKBitmap(codec.Info);
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) != SKCodecResult.Success) return null;
        using var surface = SKSurface.Create(new SKImageInfo(width, width * Photos.Height / Photos.Width));
        using var whole = SKImage.FromBitmap(pixels);
        surface.Canvas.DrawImage(whole, surface.Canvas.LocalClipBounds, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return surface.Snapshot();
    }
}
