namespace Pipkin.Engine;

/// <summary>A sound on its way from its beginning to its end, or until it is stopped.</summary>
public sealed class Playing
{
    internal const float ShortFade = 0.1f;

    readonly Speaker speaker;
    readonly Samples? samples;
    readonly float speed;
    readonly bool repeats;
    double place;                                    // in the samples; below zero while it waits for its turn
    float fade, presence, loudness;
    volatile bool isStopped, isOver;

    /// <summary>Heard once.</summary>
    internal Playing(Speaker speaker, Samples? samples, float volume, float speed, float delay) : this(speaker, samples, volume, ShortFade) =>
        (this.speed, place, presence, repeats) = (speed, -delay * speed * Mix.Rate, 1, false);

    /// <summary>Heard again and again.</summary>
    internal Playing(Speaker speaker, Samples? samples, float volume, float fade)
    {
        (this.speaker, this.samples, this.fade, Volume, speed, repeats) = (speaker, samples, fade, volume, 1, true);
        (loudness, isOver) = (volume * speaker.Loudness, samples is null);
    }

    public float Volume { get; set; }
    /// <summary>Where nothing can be heard, a sound is over at once.</summary>
    public bool IsOver => isOver;
    /// <summary>Of what is left to hear.</summary>
    internal float Loudness => isOver ? 0 : speaker.Loudness;

    /// <summary>It begins together with the other, and nobody could tell them apart: two are only louder than one.</summary>
    internal bool IsCopyOf(Playing other)
    {
        const float together = 0.03f, alike = 0.1f;  // seconds; less than the next note of a scale
        return samples == other.samples && !repeats && !other.repeats
            && Math.Abs(place - other.place) < together * Mix.Rate && MathF.Abs(speed - other.speed) < alike * speed;
    }

    /// <summary>Before it was heard.</summary>
    internal void End() => isOver = true;

    public void Stop() => Stop(ShortFade);

    internal void Stop(float seconds)
    {
        if (!isStopped) fade = seconds;
        isStopped = true;
    }

    internal void AddTo(Span<float> stereo)
    {
        var (isLeaving, isPaused, wanted) = (isStopped || speaker.IsClosed, speaker.IsPaused, Volume * speaker.Loudness);
        for (var i = 0; i < stereo.Length; i += 2)
        {
            if (place >= samples!.Length && repeats) place -= samples.Length;
            isOver = isLeaving && presence == 0 || place >= samples.Length;
            if (isOver) return;
            loudness = Approach(loudness, wanted, ShortFade);
            var isHeld = isPaused && loudness == 0 || !samples.Reach(place);
            if (isLeaving || !isHeld) presence = Approach(presence, isLeaving ? 0 : 1, fade);
            if (isHeld) continue;
            if (place >= 0)
            {
                var (left, right) = samples.At(place);
                stereo[i] += left * presence * loudness;
                stereo[i + 1] += right * presence * loudness;
            }
            place += speed;
        }
    }

    // A step in loudness would click.
    static float Approach(float value, float wanted, float seconds) => value + Math.Clamp(wanted - value, -1 / (seconds * Mix.Rate), 1 / (seconds * Mix.Rate));
}
