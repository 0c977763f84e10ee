using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>Whoever asks the program to end closes its window, so that it can keep what it has to.</summary>
sealed unsafe class Signals : IDisposable
{
    readonly PosixSignalRegistration[] heard =
        [.. new[] { PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP }.Select(signal => PosixSignalRegistration.Create(signal, Close))];

    static void Close(PosixSignalContext context)
    {
        context.Cancel = true;
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    public void Dispose()
    {
        foreach (var signal in heard) signal.Dispose();
    }
}
