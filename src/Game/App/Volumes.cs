using Pipkin.Services;
namespace Pipkin;

/// <summary>How loud effects and music are. Each change is heard at once, and kept for the next launch.</summary>
public sealed class Volumes
{
    readonly Mixer mixer;
    readonly GlobalValues values;

    public Volumes(Mixer mixer, GlobalValues values)
    {
        (this.mixer, this.values) = (mixer, values);
        Tune();
    }

    public (bool IsOn, float Level) Sounds
    {
        get => (values.IsSoundOn, values.Sounds);
        set { (values.IsSoundOn, values.Sounds) = value; Tune(); }
    }

    public (bool IsOn, float Level) Music
    {
        get => (values.IsMusicOn, values.Music);
        set { (values.IsMusicOn, values.Music) = value; Tune(); }
    }

    void Tune()
    {
        (mixer.EffectsOn, mixer.EffectsVolume) = Sounds;
        (mixer.MusicOn, mixer.MusicVolume) = Music;
    }
}
