namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Hangs on the song sheet with something to choose in its head, and sounds when that is touched.</summary>
sealed class Note : Image
{
    readonly TrayChoice choice;
    readonly int pitch;
    readonly Conductor conductor;
    readonly Particles song;
    bool isTouched;

    public Note(Tray bar, TrayChoice choice, int pitch, float width, Conductor conductor) : base(bar, Pictures.Note, choice.Middle.X, choice.Middle.Y, width)
    {
        (this.choice, this.pitch, this.conductor, LetsPressesThrough) = (choice, pitch, conductor, true);
        if (pitch > 3) Turn = 180;                // its stem hangs down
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
