using System.Runtime.InteropServices;
namespace Pipkin.Engine;

/// <summary>The memory that pictures lie in.</summary>
public static unsafe class Memory
{
    const int TrimThreshold = -1, MapThreshold = -3;
    const int Kept = 1 << 20, Small = 1 << 16;       // bytes

    /// <summary>
    /// On Linux the C library keeps what Skia has given back: the more of it, the larger the pictures were. After some games that is several
    /// times what is in use. With limits that don't grow, the system has it again at once.
    /// </summary>
    public static void GiveBackSoon()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "mallopt", out var mallopt)) return;
        var set = (delegate* unmanaged<int, int, int>)mallopt;
        set(MapThreshold, Small);
        set(TrimThreshold, Kept);
    }
}
