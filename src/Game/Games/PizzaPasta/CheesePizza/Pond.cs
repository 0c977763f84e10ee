namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Frozen, and somebody has left a skate there. Each stroke scratches one more side of a star into the ice, right through what stands in its middle.</summary>
sealed class Pond : Thing
{
    const int Corners = 9, Over = 4;                 // from each corner to the fourth after it: then all its sides pass near its middle
    const float Reach = 290, Flat = 0.36f;
    readonly Item board;
    readonly Thing ice;
    readonly Image skate;
    int corner;

    /// <param name="board">What is frozen.</param>
    public Pond(Item board) : base(board, order: 1)
    {
        this.board = board;
        ice = new(this) { Scale = new(1, Flat) };
        skate = new(board, Pictures.IceSkate, width: 170, order: 5);
        StandAt(Corner(0));
    }

    static Vector2 Corner(int number)
    {
        var (up, aside) = MathF.SinCos((0.5f + (float)number * Over / Corners) * MathF.Tau);
        return Reach * new Vector2(aside, up);
    }

    void StandAt(Vector2 place) => skate.Position = ToLocal(ice.ToScene(place)) + new Vector2(0, 0.8f * skate.Extent.Y);

    /// <summary>The child leads the skate to the other side. Only touched, it finds the way by itself.</summary>
    /// <param name="cut">What happens in the middle.</param>
    public async Task Crossed(Action cut)
    {
        const int points = 12;
        var (from, to, isCut) = (Corner(corner), Corner(++corner), false);
        var groove = new Image(ice, Pictures.Groove, width: Vector2.Distance(from, to))
        {
            Position = (from + to) / 2, Turn = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X)), Fill = 0,
        };
        Vector2[] line = [.. Enumerable.Range(0, points + 1).Select(i => ToLocal(ice.ToScene(Vector2.Lerp(from, to, i / (float)points))))];
        await Any(board.Traced(board, line, Slide), board.Pressed().TakesBack()).Saying(Voices.CutIt).Quietly(corner > 1);
        while (groove.Fill < 1)
        {
            Slide(MathF.Min(1, groove.Fill + 0.12f));
            await After(0.02f);
        }

        void Slide(float part)
        {
            groove.Fill = part;
            StandAt(Vector2.Lerp(from, to, part));
            skate.Scale = new(MathF.Sign(to.X - from.X), 1);
            if (isCut || part < 0.5f) return;
            isCut = true;
            cut();
        }
    }
}
