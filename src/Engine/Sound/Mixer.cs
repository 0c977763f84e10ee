namespace Pipkin.Engine;

/// <summary>All that the game lets hear: its music, one voice, and a speaker for each scene.</summary>
public sealed class Mixer : IDisposable
{
    readonly Dictionary<Sound, Samples> kept = [];
    readonly Action<string> log;
    readonly Mix? mix;
    readonly Output? output;
    readonly Speaker band, mouth;
    Sound? music;
    Playing? tune;

    /// <summary>Plays on the machine's loudspeakers. Without any it says so and stays silent.</summary>
    public Mixer(Action<string>? log = null) : this(new Mix(), log)
    {
        output = new(mix!);
        if (output.Problem is not { } problem) return;
        this.log($"No sound: {problem}");
        output.Dispose();
        mix = null;
    }

    /// <summary>Plays into a mix that somebody else listens to, or nowhere.</summary>
    public Mixer(Mix? mix, Action<string>? log = null)
    {
        (this.mix, this.log) = (mix, log ?? (static _ => { }));
        (band, mouth) = (new(this, () => MusicOn ? MusicVolume : 0), Open());
    }

    public static Mixer Silent => new(mix: null);

    public bool EffectsOn { get; set; } = true;
    public float EffectsVolume { get; set; } = 1;
    public bool MusicOn { get; set; } = true;
    public float MusicVolume { get; set; } = 1;

    /// <summary>Holds everything where it is.</summary>
    public bool IsPaused { set { if (mix is not null) output?.IsPaused = value; } }

    /// <summary>While a game is played quickly, its sounds would all be heard at once.</summary>
    public bool IsAsleep { get; set; }

    /// <summary>A sound begins, whether it can be heard or not.</summary>
    public event Action<Sound>? Heard;

    /// <summary>For the sounds of one scene.</summary>
    public Speaker Open() => new(this, () => EffectsOn ? EffectsVolume : 0);

    /// <summary>Fades from one music to the other. The same one again goes on as it is.</summary>
    public void PlayMusic(Sound? music, float fade = 0.8f)
    {
        if (music == this.music) return;
        tune?.Stop(fade);
        tune = music is null ? null : band.Loop(music, 1, fade);
        this.music = music;
    }

    /// <summary>What is being said goes on while its scene pauses, and fades when that ends.</summary>
    internal void Say(Speaker speaker, Sound words, float delay = 0, Func<bool>? isWanted = null, bool isTask = false)
    {
        if (Hear(words, speaker) is { } samples)
            mix!.Say(new(words, new(mouth, samples, volume: 1, speed: 1, delay: Voice.StepBack), speaker, delay, isWanted, isTask));
    }

    /// <summary>What there is to play of this sound; nothing where nobody listens.</summary>
    internal Samples? Hear(Sound sound, Speaker speaker)
    {
        if (speaker.IsClosed) return null;
        Heard?.Invoke(sound);
        if (mix is null || IsAsleep) return null;
        if (speaker == band) return new(sound, log); // a minute of music is too much to keep
        return kept.TryGetValue(sound, out var samples) ? samples : kept[sound] = new(sound, log);
    }

    internal Playing Begin(Playing playing)
    {
        if (!playing.IsOver) mix!.Add(playing);
        return playing;
    }

    public void Dispose() => output?.Dispose();
}
