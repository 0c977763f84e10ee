namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>An arm of the octopus is a springboard over the quay. Whoever stands at its end is pulled down with it, and flies off when it is let go.</summary>
sealed class Springboard : Thing
{
    const float Long = 680, Apart = 250, Deepest = -230, Thick = 76;
    static readonly Vector2 tip = new(-Long, 20);
    readonly Band board;
    Spring bend;                                     // of its tip
    Food? next;
    Food[] waiting = [];                             // behind the next one

    /// <param name="x">Where its other end is.</param>
    public Springboard(Thing panel, float x, float y) : base(panel, x, y, order: 4) => board = new(this, Palette.Plum, Thick) { Taper = (1.3f, 1), LetsPressesThrough = true };

    /// <summary>From the tip to the ladder they stand in line, and step forward when there is room.</summary>
    public void LineUp(IReadOnlyList<Food> divers)
    {
        foreach (var (i, diver) in divers.Index()) diver.MoveTo(tip + new Vector2(70 + Apart * i, Above(diver)), 0.25f);
        (next, waiting) = (divers.FirstOrDefault(), [.. divers.Skip(1)]);
    }

    /// <summary>How high the middle of somebody is who stands on it.</summary>
    static float Above(Food diver) => diver.Scale.Y * diver.Extent.Y + 0.35f * Thick;

    /// <summary>Boing!</summary>
    public void Fling()
    {
        (next, bend.Aim) = (null, 0);
        bend.Speed = 2600;
        Play(Effects.Boing);
    }

    protected override bool Shows(Vector2 local, float margin) => local.X > tip.X && local.X < 0 && MathF.Abs(local.Y) < Thick + margin;

    protected override void Advance(float seconds)
    {
        var foot = next is { IsJumping: false } ? ToLocal(next.Place).Y - Above(next) - tip.Y : 0;
        if (foot < -5) bend = new(MathF.Max(foot, Deepest)) { Aim = 0 };
        else bend.Pull(500, 5, seconds);
        board.Lie(Vector2.Zero, new(0.5f * tip.X, 20), tip + new Vector2(0, bend.Value));
        foreach (var diver in waiting)
        {
            if (diver == Scene.Loop.Pointer.Held || diver.IsFlyingHome) continue;
            var part = diver.Position.X / tip.X;     // the nearer to the tip, the deeper it goes down with that
            diver.Position = diver.Position with { Y = tip.Y + Above(diver) + part * part * bend.Value };
        }
    }
}
