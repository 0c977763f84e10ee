namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Frozen, and somebody has left a skate there. Each stroke scratches one more side of a star into the ice, right through what stands in its middle.</summary>
sealed class Pond : Thing
{
    const int Corners = 9, Over = 4;                 // from each corner to the fourth after it: then all its sides pass near its middle
    const float Reach = 370, Flat = 0.52f;
    readonly Item board;
    readonly Thing ice;
    readonly Image skate;
    int corner;

    /// <param name="board">What is frozen.</param>
    public Pond(Item board) : base(board, order: 1)
    {
        this.board = board;
        ice = new(this) { Scale = new(1, Flat) };
        skate = new(board, Pictures.IceSkate, width: 240, order: 5);
        StandAt(Corner(0));
    }

    static Vector2 Corner(int number)
    {
        var (up, aside) = MathF.SinCos((0.5f + (float)number * Over / Corners) * MathF.Tau);
        return Reach * new Vector2(aside, up);
    }

    // Behind what stands in the middle, or before it.
    void StandAt(Vector2 place) => (skate.Position, skate.Order) = (ToLocal(ice.ToScene(place)) + new Vector2(0, 0.8f * skate.Extent.Y), place.Y > 0 ? 1 : 5);

    /// <summary>Any stroke of the child, or a touch, sends the skate to the other side.</summary>
    /// <param name="cut">What happens in the middle.</param>
    public async Task Crossed(Action cut)
    {
        const float stroke = 90, seconds = 0.16f;
        const int steps = 8;
        var (from, to) = (Corner(corner), Corner(corner + 1));
        await Any(board.RubbedOn(board, stroke), OneOf<Thing>([board]).Played().TakesBack()).Saying(Voices.CutIt).Quietly(corner++ > 0);
        var groove = new Image(ice, Pictures.Groove, width: Vector2.Distance(from, to))
        {
            Position = (from + to) / 2, Turn = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)), Fill = 0,
        };
        (skate.Scale, skate.LetsPressesThrough) = (new(MathF.Sign(to.X - from.X), 1), true);      // it may stop before what is to be taken then
        for (var step = 1; step <= steps; step++)
        {
            groove.Fill = step / (float)steps;
            StandAt(Vector2.Lerp(from, to, groove.Fill));
            if (step == steps / 2) cut();
            await After(seconds / steps);
        }
    }
}
