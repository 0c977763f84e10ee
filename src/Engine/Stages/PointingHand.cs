namespace Pipkin.Engine;

/// <summary>The hand of a hint. It comes from the side on which it hides least and isn't cut off by the edge of the screen.</summary>
sealed class PointingHand : Thing
{
    const float Width = 170, Tap = 50, Small = 90;
    static readonly Vector2 tip = new(-25, 108);       // of the finger, from the middle of the hand
    static readonly Vector2[] knuckles = [new(25, -70), new(-45, -130), new(95, -130), new(25, -200)];       // from the tip
    static readonly float[] turns = [0, 40, -40, 90, -90, 140, -140, 180];
    readonly Vector2 rest, away;

    /// <param name="reach">Half the size of what it points at: it touches that between middle and edge, and what is small in its middle.</param>
    /// <param name="stops">Where in the scene it will come.</param>
    /// <param name="others">What should stay in sight.</param>
    public PointingHand(Thing parent, Picture picture, Vector2 reach, Vector2[] stops, Thing[] others) : base(parent, order: 1)
    {
        Turn = turns.MinBy(turn => stops.Sum(stop => Faults(turn, stop + Touch(turn, reach), others)));
        away = Away(Turn);
        Position = rest = Touch(Turn, reach);
        _ = new Image(this, picture, -tip.X, -tip.Y, Width);
    }

    /// <param name="part">From 0, where it presses, to 1.</param>
    public void Lift(float part) => (Position, Scale) = (rest + away * Tap * part, new(0.9f + 0.1f * part));

    static Vector2 Touch(float turn, Vector2 reach) => 0.6f * Away(turn) * Vector2.Clamp(Vector2.Abs(reach) - new Vector2(Small), Vector2.Zero, new(70));
    static Vector2 Away(float turn) => Rotate(-Vector2.UnitY, turn);
    static Vector2 Rotate(Vector2 way, float turn) => Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));

    static int Faults(float turn, Vector2 place, Thing[] others) => knuckles.Sum(knuckle =>
    {
        const int cutOff = 5;
        var point = place + Rotate(knuckle, turn);
        var lifted = point + Away(turn) * Tap;
        return (MathF.Abs(lifted.X) > 960 || MathF.Abs(lifted.Y) > 540 ? cutOff : 0) + others.Count(other => other.Covers(point) || (other as Label)?.IsHiddenBy(point) == true);
    });
}
