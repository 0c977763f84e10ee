using System.Collections.Concurrent;
namespace Pipkin.Engine;

/// <summary>Adds up everything that is playing. Whoever listens asks for it piece by piece, on any one thread.</summary>
public sealed class Mix
{
    public const int Rate = 44100;
    const float Loudest = 0.8f;
    static readonly float release = MathF.Pow(0.5f, 1 / (0.1f * Rate));

    readonly ConcurrentQueue<Playing> begun = new();
    readonly List<Playing> playing = new(64);
    readonly Voice voice = new();
    float peak;

    internal void Add(Playing sound) => begun.Enqueue(sound);
    internal void Say(Line line) => voice.Say(line);

    /// <summary>The next moment, left and right in turn.</summary>
    public void Fill(Span<float> stereo)
    {
        while (begun.TryDequeue(out var sound))
            if (playing.Exists(sound.IsCopyOf)) sound.End();
            else playing.Add(sound);
        stereo.Clear();
        foreach (var sound in playing) sound.AddTo(stereo);
        playing.RemoveAll(static sound => sound.IsOver);
        voice.SpeakOver(stereo);
        Limit(stereo);
    }

    // Many sounds at once are turned down together for a moment; cutting off their peaks would crackle.
    void Limit(Span<float> stereo)
    {
        for (var i = 0; i < stereo.Length; i += 2)
        {
            peak = Math.Max(peak * release, Math.Max(Math.Abs(stereo[i]), Math.Abs(stereo[i + 1])));
            if (peak <= Loudest) continue;
            stereo[i] *= Loudest / peak;
            stereo[i + 1] *= Loudest / peak;
        }
    }
}
