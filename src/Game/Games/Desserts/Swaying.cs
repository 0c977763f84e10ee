namespace Pipkin.Games.Desserts;

/// <summary>Hangs from one point, or stands on it, sways along with the finger, and goes on trembling.</summary>
abstract class Swaying : Image
{
    readonly Vector2 pivot;
    readonly float above, widest;
    Spring sway;

    /// <param name="above">How far its middle is above that point. What hangs is below it.</param>
    /// <param name="widest">How far it sways, in degrees.</param>
    protected Swaying(Panel panel, Picture picture, float width, Vector2 pivot, float above, float widest, int order) : base(panel, picture, width: width, order: order)
    {
        (this.pivot, this.above, this.widest) = (pivot, above, widest);
        Lean();
    }

    /// <summary>A short stroke is enough, and so is a tap.</summary>
    public Invitation<Thing> Shaken => this.RubbedOn(this, 150).OrPressed(this).ShownAtOnce();

    /// <param name="speed">In degrees a second.</param>
    protected void Push(float speed) => sway.Speed = speed;

    void Lean()
    {
        var (side, up) = MathF.SinCos(float.DegreesToRadians(sway.Value));
        (Turn, Position) = (sway.Value, pivot + above * Scale.Y * new Vector2(-side, up));
    }

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        sway.Aim = pointer.Held == this ? Math.Clamp((pivot.X - pointer.Place.X) * MathF.Sign(above) / 3, -widest, widest) : 0;
        sway.Pull(110, 8, seconds);
        Lean();
    }
}
