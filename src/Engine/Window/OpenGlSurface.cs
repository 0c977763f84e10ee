using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>Paints with the graphics card.</summary>
sealed unsafe class OpenGlSurface : Surface
{
    public const int StencilBits = 8;
    const uint Rgba8 = 0x8058, Renderer = 0x1F01;
    // Without a graphics card or its driver, OpenGL has one of these. The processor paints in a tenth of the time without it.
    static readonly string[] software = ["llvmpipe", "softpipe", "Software", "SwiftShader", "GDI Generic", "Basic Render"];
    static readonly string[] cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];
    readonly SDL_Window* window;
    readonly SDL_GLContextState* state;
    readonly GRGlInterface? functions;
    readonly GRContext? context;
    GRBackendRenderTarget? target;

    public OpenGlSurface(SDL_Window* window)
    {
        this.window = window;
        state = SDL_GL_CreateContext(window);
        if (state is null || !IsWanted && IsSoftware) return;
        // Skia's own look-up knows nothing of EGL, which Wayland has; SDL's hands Skia EGL functions also where there is no EGL, and that crashes.
        functions = GRGlInterface.Create() ?? GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));
        context = functions is null ? null : GRContext.CreateGl(functions);
    }

    /// <summary>Linux shows its graphics cards as files. To load OpenGL only to learn that there is none takes as long as the whole first picture.</summary>
    public static bool IsWorthTrying => !OperatingSystem.IsLinux() || IsWanted || cards.Any(Path.Exists);
    public bool IsUsable => context is not null;

    // For tests on machines without a graphics card.
    static bool IsWanted => SDL_GetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION) == "opengl";

    static bool IsSoftware
    {
        get
        {
            var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString");
            var renderer = getString is null ? null : Marshal.PtrToStringUTF8(getString(Renderer));
            return software.Any(name => renderer?.Contains(name) == true);
        }
    }

    public override void Present()
    {
        context!.Flush();
        SDL_GL_SwapWindow(window);
    }

    protected override SKSurface Make(SKSizeI size)
    {
        target?.Dispose();
        target = new(size.Width, size.Height, 0, StencilBits, new GRGlFramebufferInfo(0, Rgba8));
        return SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    public override void Dispose()
    {
        base.Dispose();
        target?.Dispose();
        context?.Dispose();
        functions?.Dispose();
        if (state is not null) SDL_GL_DestroyContext(state);
    }
}
