using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>The system's own dialog for opening one picture. It answers on a thread of its choice.</summary>
static unsafe class PictureDialog
{
    // The system reads it until the dialog is closed.
    static readonly SDL_DialogFileFilter* pictures = Filter();

    static SDL_DialogFileFilter* Filter()
    {
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8("*.png, *.jpg, *.webp, *.gif, *.bmp");
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8("png;jpg;jpeg;webp;gif;bmp");
        return filter;
    }

    /// <summary>The path of the file, or nothing if the dialog was closed without one.</summary>
    public static Task<string?> Open(SDL_Window* window)
    {
        var chosen = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        SDL_ShowOpenFileDialog(&Close, GCHandle.ToIntPtr(GCHandle.Alloc(chosen)), window, pictures, 1, (byte*)null, false);
        return chosen.Task;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Close(nint asked, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(asked);
        var chosen = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();
        if (files is null) chosen.SetException(new IOException(SDL_GetError()));
        else chosen.SetResult(Marshal.PtrToStringUTF8((nint)files[0]));
    }
}
