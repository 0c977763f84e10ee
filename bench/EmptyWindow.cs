using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Bench;

/// <summary>The least that SDL and SkiaSharp need to show one empty frame.</summary>
static unsafe class EmptyWindow
{
    public static void Show(bool isSoftware)
    {
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);       // by default it takes twice as long
        SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO);
        var window = SDL_CreateWindow("Empty", 1280, 720, isSoftware ? 0 : SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (isSoftware)
        {
            var pixels = SDL_GetWindowSurface(window);
            using var surface = SKSurface.Create(new SKImageInfo(pixels->w, pixels->h), pixels->pixels, pixels->pitch);
            surface.Canvas.Clear(SKColors.White);
            SDL_UpdateWindowSurface(window);
        }
        else
        {
            SDL_GL_CreateContext(window);
            using var context = GRContext.CreateGl();
            using var target = new GRBackendRenderTarget(1280, 720, 0, 8, new GRGlFramebufferInfo(0, SKColorType.Rgba8888.ToGlSizedFormat()));
            using var surface = SKSurface.Create(context, target, SKColorType.Rgba8888);
            surface.Canvas.Clear(SKColors.White);
            context.Flush();
            SDL_GL_SwapWindow(window);
        }
        Console.WriteLine("shown");
    }
}
