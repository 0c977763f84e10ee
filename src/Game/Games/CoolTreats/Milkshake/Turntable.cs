/*
 * Turns a record and carries its seats round an ellipse. Seat adds a standing portion, and Advance
 * then places the seats anew on each call, from one shared angle.
 */
namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A record as big as a table. What stands on it dances round its middle, and the emptier it is, the faster.</summary>
sealed class Turntable : Thing
{
    const float Wide = 1420, Flat = 0.44f, Slow = 0.35f, Faster = 0.25f;
    static readonly Vector2 reach = new(580, 178);
    readonly Image record;
    readonly List<Thing> seats = [];
    float angle;

    public Turntable(Panel panel, float x, float y) : base(panel, x, y, order: -1)
    {
        _ = new Image(this, Interface.Shadow, 0, -35, Wide, order: -1) { Scale = new(1, 1.4f), LetsPressesThrough = true };
        record = new(new Thing(this) { Scale = new(1, Flat) }, Pictures.Turntable, width: Wide) { LetsPressesThrough = true };
    }

    public Portion Seat(Ingredient kind, Vessel into)
    {
        // Seats are siblings of the turntable: that is why Advance adds its own Position, and why
        // their Order can change apart from the record's.
        seats.Add(new(Parent!));
        return Portion.Standing(seats[^1], kind, into, 0, 0);
    }

    protected override void Advance(float seconds)
    {
        if (!IsShown) return;
        // In radians a second: with two seats empty, 0.35 + 2 * 0.25 = 0.85.
        var speed = Slow + Faster * seats.Count(static seat => seat.Children.Count == 0);
        angle += speed * seconds;
        record.Turn = float.RadiansToDegrees(angle);
        foreach (var (i, seat) in seats.Index())
        {
            // Seats share the circle evenly, so another one shifts the spacing of them all. A
            // negative sine is the near half, drawn in front.
            var (sin, cos) = MathF.SinCos(angle + MathF.Tau * i / seats.Count);
            (seat.Position, seat.Order) = (Position + reach * new Vector2(cos, sin), sin < 0 ? 3 : 0);
            seat.Turn = 4 * MathF.Sin(6 * Scene.Clock.Now + i);
        }
    }
}
