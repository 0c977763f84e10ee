using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
namespace Pipkin.Engine;

/// <summary>The X library ends the program at the first request that its server refuses, such as one for OpenGL without a driver. The window has other ways then.</summary>
static unsafe class XErrors
{
    public static void Survive()
    {
        if (NativeLibrary.TryLoad("libX11.so.6", out var library) && NativeLibrary.TryGetExport(library, "XSetErrorHandler", out var set))
            ((delegate* unmanaged[Cdecl]<delegate* unmanaged[Cdecl]<nint, nint, int>, nint>)set)(&Ignore);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Ignore(nint display, nint error) => 0;
}
