using System.Collections.Concurrent;
namespace Pipkin.Engine;

/// <summary>Something to be said by one of the scenes, once its time has come.</summary>
/// <param name="IsWanted">None for praise and thanks, which are always said.</param>
/// <param name="IsTask">It tells the child what to do.</param>
sealed record Line(Sound Words, Playing Playing, Speaker From, float Delay = 0, Func<bool>? IsWanted = null, bool IsTask = false)
{
    public bool IsRequest => IsWanted is not null;
}

/// <summary>Finishes each line before the next, and leaves out what has become pointless. Everything else steps back meanwhile.</summary>
sealed class Voice
{
    /// <summary>How long the others take to step back, in seconds. The voice begins after that.</summary>
    public const float StepBack = 0.1f;
    const float Return = 0.5f, Leaving = 0.3f, Hushed = 0.2f, Beneath = 0.014f, Recent = 0.01f, Patience = 2.5f, Apart = 15, Round = 45;

    readonly ConcurrentQueue<Line> asked = new();
    readonly List<(Line Line, double Due)> waiting = [];
    readonly Dictionary<Sound, (double Last, double Before)> said = [];
    Line? spoken;
    double now;
    float others = 1, power;

    public void Say(Line line) => asked.Enqueue(line);

    public void SpeakOver(Span<float> stereo)
    {
        while (asked.TryDequeue(out var line)) Add(line);
        if (spoken is null or { Playing.IsOver: true }) spoken = waiting.Count == 0 ? null : Next();
        if (spoken is { From.IsClosed: true }) spoken.Playing.Stop(Leaving);
        Hush(stereo);
        spoken?.Playing.AddTo(stereo);
        now += stereo.Length / 2.0 / Mix.Rate;
    }

    // The next request takes the place of the last. But a child who takes up the peeler still has to hear that it may peel.
    void Add(Line line)
    {
        if (line.IsRequest)
        {
            waiting.RemoveAll(IsPointless);
            if (!line.IsTask && waiting.Exists(static other => other.Line.IsTask)) return;
            waiting.RemoveAll(static other => other.Line.IsRequest);
        }
        waiting.Add((line, now + line.Delay));
    }

    // A request waits until praise and thanks are over.
    Line? Next()
    {
        waiting.RemoveAll(IsPointless);
        if (waiting.Count == 0) return null;
        var next = waiting.MinBy(static other => other.Line.IsRequest);
        if (next.Due > now) return null;
        waiting.Remove(next);
        said[next.Line.Words] = (now, LastTime(next.Line.Words).Last);
        return next.Line;
    }

    bool IsPointless((Line Line, double Due) waiting) =>
        waiting.Line.From.IsClosed || waiting.Line.IsWanted?.Invoke() == false
        || !waiting.Line.IsTask && (now > waiting.Due + Patience || IsStale(waiting.Line.Words));

    /// <summary>Once more is nice to hear; a third time soon after that only nags.</summary>
    bool IsStale(Sound words) => LastTime(words) is var (last, before) && (now < last + Apart || now < before + Round);

    (double Last, double Before) LastTime(Sound words) => said.GetValueOrDefault(words, (double.NegativeInfinity, double.NegativeInfinity));

    // However many chew and squeak at once, together they stay beneath the voice.
    void Hush(Span<float> stereo)
    {
        var voice = spoken?.Playing.Loudness ?? 0;
        var (most, beneath) = voice > 0 ? (Hushed, Beneath * voice) : (1, float.PositiveInfinity);
        const float back = (1 - Hushed) / StepBack / Mix.Rate, forth = (1 - Hushed) / Return / Mix.Rate;
        for (var i = 0; i < stereo.Length; i += 2)
        {
            power += ((stereo[i] * stereo[i] + stereo[i + 1] * stereo[i + 1]) / 2 - power) / (Recent * Mix.Rate);
            others = Math.Clamp(MathF.Min(most, beneath / MathF.Sqrt(power)), others - back, others + forth);
            stereo[i] *= others;
            stereo[i + 1] *= others;
        }
    }
}
