using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;
namespace Pipkin.Engine;

/// <summary>The machine's loudspeakers, which ask for the next moment of a mix whenever they need it.</summary>
sealed unsafe class Output : IDisposable
{
    readonly SDL_AudioStream* stream;
    GCHandle mix;

    public Output(Mix mix)
    {
        this.mix = GCHandle.Alloc(mix);
        var sound = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = Mix.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &sound, &Feed, GCHandle.ToIntPtr(this.mix));
        if (stream is null || !SDL_ResumeAudioStreamDevice(stream)) Problem = SDL_GetError();
    }

    public string? Problem { get; }

    public bool IsPaused
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) SDL_PauseAudioStreamDevice(stream);
            else SDL_ResumeAudioStreamDevice(stream);
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Feed(nint mix, SDL_AudioStream* stream, int missing, int total)
    {
        const int Most = 1024;
        var piece = stackalloc float[Most];
        for (var left = missing / sizeof(float); left > 0; left -= Most)
        {
            var count = Math.Min(left, Most);
            ((Mix)GCHandle.FromIntPtr(mix).Target!).Fill(new(piece, count));
            SDL_PutAudioStreamData(stream, (nint)piece, count * sizeof(float));
        }
    }

    public void Dispose()
    {
        if (!mix.IsAllocated) return;
        SDL_DestroyAudioStream(stream);              // waits until nothing is being fed
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
        mix.Free();
    }
}
