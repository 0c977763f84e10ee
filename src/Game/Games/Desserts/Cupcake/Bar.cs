namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A bar of the xylophone. What stands on it is struck with it.</summary>
sealed class Bar : Thing
{
    readonly Image wood;
    readonly Particles song;
    readonly int note;

    public Bar(Thing frame, int note, float x) : base(frame, x)
    {
        this.note = note;
        wood = new(this, Pictures.XylophoneBar.Recoloured(Palette.Pink, Cup.Colours[note]), width: 124) { Scale = new(1, 1.5f - 0.06f * note) };
        song = new(this, Melody.Notes, order: 9);
    }

    public bool IsFree => !Children.Any(static thing => thing is Item);

    /// <summary>What this is falls onto it, and stands there.</summary>
    public async Task Catch(Item thing, float delay)
    {
        await After(delay);
        (thing.IsVisible, thing.Position) = (true, new(0, 900));
        await thing.MoveTo(0, -7 + thing.Height / 2, 0.35f, ease: Ease.In);
        Ring();
        thing.Squash(0.2f);
    }

    public void Ring()
    {
        Scene.PlayNote(Effects.Chime, note);
        wood.Punch(0.14f);
        song.Burst(1);
    }

    /// <summary>Head over heels, and back among the others.</summary>
    public async Task Leap()
    {
        const float seconds = 0.6f;
        if (wood.Order == 1) return;                 // still up there
        Play(Effects.Boing, speed: 1 + 0.1f * note);
        wood.Order = 1;
        wood.Hop(260, seconds);
        await wood.TurnTo(-360, seconds, ease: Ease.Linear);
        (wood.Turn, wood.Order) = (0, 0);
        Ring();
    }
}
