using System.Runtime.InteropServices;
using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>How a picture lies on the screen: how far its upper edge leads across and its left edge down, in pixels.</summary>
readonly record struct Edges(Vector2 Across, Vector2 Down)
{
    public const float LongestSide = 4096;
    const int StripHeight = 128;                     // a large picture is drawn in strips, side by side

    /// <summary>The smallest upright frame round it.</summary>
    public SKSizeI Frame => new(Whole(MathF.Abs(Across.X) + MathF.Abs(Down.X)), Whole(MathF.Abs(Across.Y) + MathF.Abs(Down.Y)));

    public bool CanBeDrawn => MathF.Max(Frame.Width, Frame.Height) <= LongestSide;

    /// <summary>The picture as it lies, in the middle of its frame.</summary>
    public SKImage Draw(Picture picture)
    {
        var (frame, across, down) = (Frame, Across / picture.Size.X, Down / picture.Size.Y);
        var corner = (new Vector2(frame.Width, frame.Height) - Across - Down) / 2;
        var pixels = new SKBitmap(new SKImageInfo(frame.Width, frame.Height));
        Parallel.For(0, (frame.Height + StripHeight - 1) / StripHeight, strip =>
        {
            var top = strip * StripHeight;
            using var surface = SKSurface.Create(pixels.Info with { Height = Math.Min(StripHeight, frame.Height - top) }, pixels.GetAddress(0, top), pixels.RowBytes);
            surface.Canvas.Clear();
            surface.Canvas.SetMatrix(new(across.X, down.X, corner.X, across.Y, down.Y, corner.Y - top, 0, 0, 1));
            surface.Canvas.ClipRect(new(0, 0, picture.Size.X, picture.Size.Y), antialias: true);
            picture.Draw(surface.Canvas);
        });
        return Share(pixels, IsOpaque(pixels) ? SKAlphaType.Opaque : SKAlphaType.Premul);
    }

    // What lies under an opaque picture hasn't to be mixed in: to paint a background takes a quarter of the time.
    static bool IsOpaque(SKBitmap pixels) => !MemoryMarshal.Cast<byte, uint>(pixels.GetPixelSpan()).ContainsAnyInRange(0u, 0xFEFFFFFFu);

    // The image has the pixels themselves, not a copy.
    static SKImage Share(SKBitmap pixels, SKAlphaType alpha)
    {
        using var all = new SKPixmap(pixels.Info.WithAlphaType(alpha), pixels.GetPixels(), pixels.RowBytes);
        return SKImage.FromPixels(all, static (_, owner) => ((SKBitmap)owner).Dispose(), pixels);
    }

    /// <summary>A hair over a whole pixel comes from rounding.</summary>
    public static int Whole(float pixels) => Math.Max(1, (int)MathF.Ceiling(pixels - 0.01f));
}
