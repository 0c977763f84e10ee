using System.Runtime.InteropServices;
namespace Pipkin.Engine;

/// <summary>
/// After some games the program would hold several times what it uses: each minute of music leaves ten megabytes behind, and on Linux the
/// C library keeps the pixels that Skia has given back, the more of them the larger the pictures were.
/// </summary>
public static unsafe class Memory
{
    const int MapThreshold = -3, Large = 1 << 16;    // bytes

    /// <summary>At the start of the program: pixels go straight back to the system.</summary>
    public static void KeepLittle()
    {
        if (Find("mallopt") is var set and not 0) ((delegate* unmanaged<int, int, int>)set)(MapThreshold, Large);
    }

    /// <summary>Between two scenes, while pictures are drawn and nobody waits for a frame.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (Find("malloc_trim") is var trim and not 0) ((delegate* unmanaged<nint, int>)trim)(0);
    }

    static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out var found) ? found : 0;
}
