namespace Pipkin.Kit;

/// <summary>A crank, a cog, the sails of a mill: it goes round with the finger, and runs on for a while.</summary>
public sealed class Wheel(Thing parent, Picture picture, float x, float y, float width) : Image(parent, picture, x, y, width, order: 2)
{
    const float Lively = 400;                        // degrees a second
    float pace;
    Turning finger;

    /// <summary>So far round. A touch is a push, too, and a finger that stays gives one after the other.</summary>
    public Invitation<Thing> Turned(float way) => Any(RubbedOn(this, way, round: new(0.35f * Width * ScaleInScene.X)), Pressed().TakesBack(), HeldFor(way / 550).TakesBack());

    /// <summary>It never stops.</summary>
    public bool IsDriven { get; set; }

    /// <summary>Runs by itself for a moment, if it doesn't yet.</summary>
    public void Push()
    {
        if (MathF.Abs(pace) < Lively / 2) pace = -Lively;
    }

    // Between its sails, too.
    protected override bool Shows(Vector2 local, float margin) => local.Length() < Width / 2 + margin;

    protected override void Advance(float seconds)
    {
        if (finger.Of(this, Scene.Loop.Pointer.Held == this) is { } turn && turn != 0) pace = Math.Clamp(turn / seconds, -2 * Lively, 2 * Lively);
        if (IsDriven) Push();
        pace -= pace * Ease.Follow(1.5f * seconds);
        Turn += pace * seconds;
    }
}
