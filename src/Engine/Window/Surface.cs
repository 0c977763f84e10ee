using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>What a frame is painted on before the window shows it.</summary>
abstract class Surface : IDisposable
{
    SKSurface? surface;
    SKCanvas? canvas;
    SKSizeI size;

    /// <summary>The canvas of this frame; it is made anew only when the window has another size.</summary>
    public SKCanvas Canvas(SKSizeI now)
    {
        if (canvas is not null && size == now) return canvas;
        surface?.Dispose();
        surface = Make(now);
        size = now;
        return canvas = surface.Canvas;
    }

    protected void Renew() => canvas = null;
    public abstract void Present();
    protected abstract SKSurface Make(SKSizeI size);
    public virtual void Dispose() => surface?.Dispose();
}
