namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A bar of the xylophone. What stands on it is struck with it.</summary>
sealed class Bar : Thing
{
    const float Wide = 124;
    readonly Image wood;
    readonly Particles song;
    readonly int note;

    public Bar(Thing frame, int note, float x) : base(frame, x)
    {
        this.note = note;
        wood = new(this, Pictures.XylophoneBar.Recoloured(Palette.Pink, Cup.Colours[note]), width: Wide) { Scale = new(1, 1.5f - 0.06f * note) };
        song = new(this, Melody.Notes, order: 9);
    }

    /// <summary>Where the foot is of what stands on it.</summary>
    public float Top => -7;
    public bool IsFree => !Children.Any(static thing => thing is Jumper);

    public void Ring()
    {
        Scene.PlayNote(Effects.Chime, note);
        wood.Punch(0.14f);
        song.Burst(1);
    }
}
