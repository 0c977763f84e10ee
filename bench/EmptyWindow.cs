using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Bench;

/// <summary>The least that SDL and SkiaSharp need to show one empty frame, with OpenGL where there is any.</summary>
static unsafe class EmptyWindow
{
    public static void Show()
    {
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = SDL_CreateWindow("Empty", 1280, 720, SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window is null || SDL_GL_CreateContext(window) is null) Paint(SDL_CreateWindow("Empty", 1280, 720, 0));
        else PaintWithOpenGl(window);
        Console.WriteLine("shown");
    }

    static void PaintWithOpenGl(SDL_Window* window)
    {
        using var context = GRContext.CreateGl();
        using var target = new GRBackendRenderTarget(1280, 720, 0, 8, new GRGlFramebufferInfo(0, SKColorType.Rgba8888.ToGlSizedFormat()));
        using var surface = SKSurface.Create(context, target, SKColorType.Rgba8888);
        surface.Canvas.Clear(SKColors.White);
        context.Flush();
        SDL_GL_SwapWindow(window);
    }

    static void Paint(SDL_Window* window)
    {
        var pixels = SDL_GetWindowSurface(window);
        using var surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h), pixels->pixels, pixels->pitch);
        surface.Canvas.Clear(SKColors.White);
        SDL_UpdateWindowSurface(window);
    }
}
