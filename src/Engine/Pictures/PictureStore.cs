using SkiaSharp;
using Svg.Skia;
namespace Pipkin.Engine;

/// <summary>Turns pictures into pixels off the frame loop, as large as they are shown, and keeps them while scenes show them. Used by the frame loop alone.</summary>
/// <param name="waits">Draws on the spot instead, so that the very first frame is complete.</param>
public sealed class PictureStore(bool waits = false) : IDisposable
{
    readonly Dictionary<Picture, Rasters> pictures = [];
    readonly Dictionary<Picture, Stills> stills = [];

    /// <summary>
    /// The first picture of a program takes longest: Skia looks through all fonts of the machine, even without a letter to draw, and the reader of drawings has to be
    /// loaded. That can go on beside the rest of the start.
    /// </summary>
    public static void WarmUp()
    {
        _ = Task.Run(static () => SKFontManager.Default);
        _ = Task.Run(static () =>
            new SKSvg().FromSvg("<svg xmlns='http://www.w3.org/2000/svg'><defs><path id='a' d='M0 0L9 9'/><clipPath id='b'><use href='#a'/></clipPath></defs>" +
                "<use href='#a' fill='#fff' clip-path='url(#b)'/></svg>"));
    }

    /// <summary>Pictures are still being drawn.</summary>
    public bool IsBusy => pictures.Values.Any(static rasters => rasters.IsBusy);

    /// <summary>The picture this many pixels wide, or in another size while that is being drawn; nothing yet at first sight.</summary>
    public SKImage? Find(Picture picture, float pixelWidth)
    {
        if (!pictures.TryGetValue(picture, out var rasters)) pictures.Add(picture, rasters = new(picture, waits));
        return rasters.Find(pixelWidth);
    }

    /// <summary>The picture exactly as it lies; nothing while that is being drawn.</summary>
    internal SKImage? FindStill(Picture picture, in Edges edges)
    {
        if (!stills.TryGetValue(picture, out var known)) stills.Add(picture, known = new(picture, waits));
        return known.Find(edges);
    }

    /// <summary>Has the picture drawn before it is shown.</summary>
    public void Prepare(Picture picture, float pixelWidth) => Find(picture, pixelWidth);

    /// <summary>Drops what nobody asked for since the last sweep.</summary>
    public void Sweep()
    {
        foreach (var (picture, rasters) in pictures)
            if (!rasters.Sweep()) pictures.Remove(picture);
        foreach (var (picture, known) in stills)
            if (!known.Sweep()) stills.Remove(picture);
    }

    public void Dispose()
    {
        foreach (var rasters in pictures.Values) rasters.Dispose();
        foreach (var known in stills.Values) known.Dispose();
        pictures.Clear();
        stills.Clear();
    }
}
