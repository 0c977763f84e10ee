using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>
/// Paints with the processor, straight into the window's own pixels. For a large window that takes too long: it shows a smaller picture, stretched. A window of few
/// colours gets a copy.
/// </summary>
sealed unsafe class SoftwareSurface(SDL_Window* window) : Surface
{
    const float Most = 1920 * 1080;
    const SDL_PixelFormat Painted = SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888;
    SDL_Surface* small;

    public override void Present()
    {
        if (small is not null) SDL_BlitSurfaceScaled(small, null, SDL_GetWindowSurface(window), null, SDL_ScaleMode.SDL_SCALEMODE_LINEAR);
        if (!SDL_UpdateWindowSurface(window)) Renew();    // the window has other pixels now
    }

    protected override SKSurface Make(SKSizeI size)
    {
        var pixels = SDL_GetWindowSurface(window);
        SDL_DestroySurface(small);
        small = null;
        var scale = MathF.Sqrt(Most / pixels->w / pixels->h);
        if (scale < 1 || pixels->format != Painted)
            pixels = small = SDL_CreateSurface((int)(pixels->w * MathF.Min(1, scale)), (int)(pixels->h * MathF.Min(1, scale)), Painted);
        var surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
        surface.Canvas.Scale((float)pixels->w / size.Width, (float)pixels->h / size.Height);
        return surface;
    }

    public override void Dispose()
    {
        base.Dispose();
        SDL_DestroySurface(small);
    }
}
