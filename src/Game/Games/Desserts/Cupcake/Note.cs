namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>A note in a song, or a bar of a xylophone, with something to choose on it. It sounds when that is touched.</summary>
sealed class Note : Image
{
    readonly TrayChoice choice;
    readonly int pitch;
    readonly Conductor conductor;
    readonly Particles song;
    bool isTouched;

    public Note(Tray bar, TrayChoice choice, Picture look, int pitch, float width, Conductor conductor) : base(bar, look, choice.Middle.X, choice.Middle.Y, width)
    {
        (this.choice, this.pitch, this.conductor, LetsPressesThrough) = (choice, pitch, conductor, true);
        song = new(bar, Melody.Notes, choice.Middle.X, choice.Middle.Y, order: 2);
    }

    public void Ring()
    {
        Scene.PlayNote(Effects.Chime, pitch);
        Punch(0.14f);
        song.Burst(1);
        conductor.Beat();
    }

    protected override void Advance(float seconds)
    {
        if (choice.IsOnTop == isTouched) return;
        isTouched = !isTouched;
        if (isTouched) Ring();
    }
}
