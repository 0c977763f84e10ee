using NVorbis;
namespace Pipkin.Engine;

/// <summary>A sound decoded in the background: its beginning can be heard while the rest is on its way.</summary>
sealed class Samples
{
    short[] data = [];
    int channels;
    volatile int ready, length = int.MaxValue;

    public Samples(Sound sound, Action<string> log) => Task.Run(() =>
    {
        try { Decode(sound); }
        catch (Exception problem) { log($"{sound} can't be played: {problem.Message}"); }
        finally { length = ready; }
    });

    public int Length => length;
    public bool Reach(double place) => place + 1 < ready || place < ready && ready == length;

    public (float Left, float Right) At(double place)
    {
        var first = (int)place;
        var second = first + 1 < length ? first + 1 : 0;
        var part = (float)(place - first);
        return (Between(first * channels, second * channels, part), Between((first + 1) * channels - 1, (second + 1) * channels - 1, part));
    }

    float Between(int first, int second, float part) => (data[first] + (data[second] - data[first]) * part) / short.MaxValue;

    void Decode(Sound sound)
    {
        using var reader = new VorbisReader(sound.Open());
        channels = reader.Channels;
        data = new short[reader.TotalSamples * channels];
        length = data.Length / channels;
        var part = new float[8192];
        for (int filled = 0, count; (count = reader.ReadSamples(part, 0, Math.Min(part.Length, data.Length - filled))) > 0; ready = filled / channels)
            foreach (var sample in part.AsSpan(0, count)) data[filled++] = (short)(sample * short.MaxValue);
    }
}
