namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Plays while something turns: one round after each push, and from then on softly. The tune goes on where it stopped.</summary>
sealed class MusicBox(Thing turning) : Thing(turning)
{
    static readonly int[] tune = [0, 2, 4, 7, 4, 2, 4, 5, 3, 1, 3, 5, 4, 2, 0, 4];
    float since;
    int notes, loud;

    public bool Plays
    {
        get;
        set
        {
            if (value && !field) Wind();
            field = value;
        }
    }

    /// <summary>Somebody has given it a push.</summary>
    public void Wind() => loud = tune.Length;

    protected override void Advance(float seconds)
    {
        if (!Plays || (since += seconds) < 0.22f) return;
        since = 0;
        Scene.PlayNote(Effects.Chime, tune[notes++ % tune.Length], loud-- > 0 ? 1 : 0.2f);
    }
}
