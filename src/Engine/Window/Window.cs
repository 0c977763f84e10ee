using SDL;
using SkiaSharp;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>The native window: shows the picture in 16:9 and hands on what the player does.</summary>
public sealed unsafe class Window : IDisposable
{
    const SDL_WindowFlags Unseen = SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_OCCLUDED;
    const int Nap = 100;
    const float TitleBar = 36;
    readonly SDL_Window* window;
    readonly Surface surface;
    readonly Signals signals = new();
    Pace pace;
    Grasp grasp;

    Window(SDL_Window* window, Surface surface)
    {
        this.window = window;
        this.surface = surface;
        RunsFree = false;
        SDL_ShowWindow(window);
    }

    /// <summary>Opens the window, with OpenGL where it can be used. Throws <see cref="NoDisplay"/> where there is nothing to open it on.</summary>
    public static Window Open(string title, Action<string> log, bool isFullScreen = false)
    {
        SDL_SetAppMetadata(title, null, null);
        // Without this folder there is no Wayland, but its library would complain on the error stream.
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null) SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8);
        // With XInput 2 a quick tap on a touchpad is reported twice; without it the X server makes mouse events of the first finger itself.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);       // the press that leads back to the window is meant for the game
        if (OperatingSystem.IsLinux())
        {
            // Or SDL would hand what the processor has painted to OpenGL, which is what this is to avoid. Other systems do as suits them.
            SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
            XErrors.Survive();
        }
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplay(SDL_GetError() ?? "");
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, OpenGlSurface.StencilBits);
        var flags = isFullScreen ? SDL_WindowFlags.SDL_WINDOW_FULLSCREEN : 0;
        var window = OpenGlSurface.IsWorthTrying ? Create(title, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL) : null;
        if (window is not null)
        {
            var surface = new OpenGlSurface(window);
            if (surface.IsUsable) return new(window, surface);
            surface.Dispose();
            SDL_DestroyWindow(window);
        }
        log("Without a graphics card that has OpenGL the processor paints the window.");
        window = Create(title, flags);
        if (window is not null && SDL_GetWindowSurface(window) is not null) return new(window, new SoftwareSurface(window));
        var reason = SDL_GetError() ?? "";
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
        throw new NoDisplay(reason);
    }

    /// <summary>In the middle of what panels and its own title bar leave free. It is shown once it can be painted.</summary>
    static SDL_Window* Create(string title, SDL_WindowFlags flags)
    {
        SDL_Rect room;
        var screen = SDL_GetPrimaryDisplay();
        var scale = MathF.Max(1, SDL_GetDisplayContentScale(screen));
        SDL_GetDisplayUsableBounds(screen, &room);
        var top = (int)(TitleBar * scale);
        var size = PictureArea.First(new(room.w, room.h - top), scale);
        var window = SDL_CreateWindow(title, (int)size.X, (int)size.Y,
            flags | SDL_WindowFlags.SDL_WINDOW_HIDDEN | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (window is null) return null;
        SDL_SetWindowMinimumSize(window, (int)PictureArea.Smallest.X, (int)PictureArea.Smallest.Y);
        SDL_SetWindowPosition(window, room.x + (room.w - (int)size.X) / 2, room.y + top + (room.h - top - (int)size.Y) / 2);
        return window;
    }

    /// <summary>Shows a web page in the system's own browser; false if there is none.</summary>
    public static bool Browse(string address) => SDL_OpenURL(address);

    /// <summary>Asks for one of the user's pictures in the system's own dialog: its path, or nothing.</summary>
    public Task<string?> ChoosePicture() => PictureDialog.Open(window);

    public bool IsSoftware => surface is SoftwareSurface;
    public SKColor BarColour { get; set; } = SKColors.Black;

    /// <summary>False while it is minimised or hidden.</summary>
    public bool IsSeen => (SDL_GetWindowFlags(window) & Unseen) == 0;

    public bool IsFullScreen => (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;

    /// <summary>What the task bar shows. Windows and macOS take it from the program itself.</summary>
    public void ShowIcon(SKImage icon)
    {
        if (!OperatingSystem.IsLinux()) return;
        using var pixels = icon.PeekPixels();
        var surface = SDL_CreateSurfaceFrom(pixels.Width, pixels.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888, pixels.GetPixels(), pixels.RowBytes);
        SDL_SetWindowIcon(window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>Size of the 16:9 picture inside the window, in pixels.</summary>
    public Vector2 PixelSize => Area.Size;

    /// <summary>Frames follow one another without waiting for the screen: for measuring.</summary>
    public bool RunsFree
    {
        get;
        set
        {
            field = value;
            SDL_GL_SetSwapInterval(value ? 0 : 1);
        }
    }

    PictureArea Area
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new(new(width, height));
        }
    }

    /// <summary>The next event of this frame; false when there is none left.</summary>
    public bool Read(out Input input)
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            if (Translate(happened) is { } read)
            {
                input = read;
                return true;
            }
        input = default;
        return false;
    }

    Input? Translate(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            // SDL makes mouse events of the first finger, and none of the others.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.button == SDL_BUTTON_LEFT && grasp.Press((uint)happened.button.which):
                return new(InputKind.Press, Place(happened.button.x, happened.button.y));
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when grasp.Move((uint)happened.motion.which):
                return new(InputKind.Move, Place(happened.motion.x, happened.motion.y));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.button == SDL_BUTTON_LEFT && grasp.Release((uint)happened.button.which):
                return new(InputKind.Release, Place(happened.button.x, happened.button.y));
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                return new(InputKind.Scroll, Place(happened.wheel.mouse_x, happened.wheel.mouse_y), happened.wheel.y);
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !happened.key.repeat:
                return Key(happened.key);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SDL_DisableScreenSaver();
                return new(InputKind.FocusGained);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                SDL_EnableScreenSaver();
                grasp.LetGo();
                return new(InputKind.FocusLost);
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                return new(InputKind.Resized);
            case SDL_EventType.SDL_EVENT_QUIT:
                return new(InputKind.Close);
            default:
                return null;
        }
    }

    Input? Key(SDL_KeyboardEvent key)
    {
        if (key.key is SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK) return new(InputKind.Back);
        if (key.key == SDL_Keycode.SDLK_F11 || key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0)
            SDL_SetWindowFullscreen(window, !IsFullScreen);
        return null;
    }

    Vector2 Place(float x, float y) => Area.ToDesign(new Vector2(x, y) * SDL_GetWindowPixelDensity(window));

    /// <summary>Paints one frame and shows it. The canvas has its origin in the centre and y down, and 1920 x 1080 units fill the picture.</summary>
    public void Draw(Action<SKCanvas> paint)
    {
        if (!IsSeen) return;
        var area = Area;
        var canvas = surface.Canvas(new((int)area.Window.X, (int)area.Window.Y));
        canvas.RestoreToCount(1);
        canvas.Clear(BarColour);
        canvas.Save();
        canvas.Translate(area.Centre.X, area.Centre.Y);
        canvas.Scale(area.Scale);
        canvas.ClipRect(new(-960, -540, 960, 540));
        paint(canvas);
        surface.Present();
        if (!RunsFree) pace.Wait(FramesPerSecond);
    }

    /// <summary>Waits a moment for something to happen to the window. False if nothing did, and its picture is still good.</summary>
    public static bool Rest() => SDL_WaitEventTimeout(null, Nap);

    float FramesPerSecond
    {
        get
        {
            var mode = IsSoftware ? null : SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
            return mode is null || mode->refresh_rate == 0 ? 60 : mode->refresh_rate;
        }
    }

    public void Dispose()
    {
        signals.Dispose();
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
