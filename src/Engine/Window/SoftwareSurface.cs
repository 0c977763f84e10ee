using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>Paints with the processor, straight into the window's own pixels.</summary>
sealed unsafe class SoftwareSurface(SDL_Window* window) : Surface
{
    public override void Present()
    {
        if (!SDL_UpdateWindowSurface(window)) Renew();    // the window has other pixels now
    }

    protected override SKSurface Make(SKSizeI size)
    {
        var pixels = SDL_GetWindowSurface(window);
        return SKSurface.Create(new SKImageInfo(pixels->w, pixels->h, SKColorType.Bgra8888, SKAlphaType.Opaque), pixels->pixels, pixels->pitch);
    }
}
