namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>Hangs on the garland, rings as it falls, and grows anew, each time larger.</summary>
sealed class Icicle : Thing
{
    readonly Image ice;
    readonly int note;

    public Icicle(Panel panel, int note) : base(panel, 160 * (note - 1), 500, order: 6)
    {
        this.note = note;
        ice = new(this, Pictures.Icicle, width: 96 - 12 * note);
        Grow(1);
    }

    void Grow(float size)
    {
        (ice.Position, ice.Scale) = (Vector2.Zero, Vector2.Zero);
        ice.MoveTo(0, -size * ice.Height / 2, 0.4f);
        ice.ScaleTo(size, 0.4f);
    }

    public void Ring(int octave = 0)
    {
        Scene.PlayNote(Effects.GlassRing, note + 3 * octave);
        ice.Wobble(7);
    }

    /// <summary>Right through whatever lies below.</summary>
    /// <param name="octave">How often all of them have fallen.</param>
    public async Task Fall(Vector2 place, int octave)
    {
        Ring(octave);
        ice.IsOnTop = true;
        await ice.MoveToPlace(place + new Vector2(0, 0.3f * ice.Height), 0.16f, ease: Ease.In);
        Play(Effects.Slice);
        ice.IsOnTop = false;
        ((Game)Scene).Celebration.Burst(place, 5);
        Grow(1.12f + 0.12f * octave);
    }
}
