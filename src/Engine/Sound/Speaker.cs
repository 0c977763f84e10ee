namespace Pipkin.Engine;

/// <summary>The sounds of one scene: they pause with it and end with it.</summary>
public sealed class Speaker : IDisposable
{
    readonly Mixer mixer;
    readonly Func<float> loudness;
    volatile bool isPaused, isClosed;
    float varied;

    internal Speaker(Mixer mixer, Func<float> loudness) => (this.mixer, this.loudness) = (mixer, loudness);

    /// <summary>Holds all its sounds where they are.</summary>
    public bool IsPaused { get => isPaused; set => isPaused = value; }
    internal bool IsClosed => isClosed;
    internal float Loudness => isPaused ? 0 : loudness();

    /// <param name="delay">In seconds.</param>
    internal Playing Play(Sound sound, float volume = 1, float speed = 1, float delay = 0) =>
        mixer.Begin(new(this, mixer.Hear(sound, this), volume, speed, delay));

    /// <summary>What a child hears over and over stays fresh if its speed varies a little. By the golden section it is never as the last time.</summary>
    internal float Vary() => 0.96f + 0.08f * (varied = (varied + 0.618f) % 1);

    /// <summary>Goes round without a gap until it is stopped.</summary>
    public Playing Loop(Sound sound, float volume = 1) => Loop(sound, volume, Playing.ShortFade);
    internal Playing Loop(Sound sound, float volume, float fade) => mixer.Begin(new(this, mixer.Hear(sound, this), volume, fade));

    /// <summary>Only one voice speaks at a time, whichever scene it belongs to: line after line, but none again within seconds, or a third time within a minute.</summary>
    /// <param name="delay">In seconds.</param>
    /// <param name="isWanted">For names: they wait for all else, and are dropped when this no longer holds.</param>
    public void Say(Sound words, float delay = 0, Func<bool>? isWanted = null) => mixer.Say(this, words, delay, isWanted);

    /// <summary>Tells the child what to do: after praise and thanks, however long they take, and as often as it is asked for.</summary>
    /// <param name="isOpen">Whether that is still to be done.</param>
    public void Ask(Sound words, Func<bool> isOpen) => mixer.Say(this, words, isWanted: isOpen, isTask: true);

    public void Dispose() => isClosed = true;
}
