namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A straw that has grown down through the earth, from a jug to somebody's mouth.</summary>
sealed class Root : Thing
{
    const float Step = 6, Pace = 2400, Thick = 1.7f, Gulp = 0.45f;        // Gulp: so much of it is full at once
    readonly List<Vector2> line = [];                // from the jug to the mouth
    readonly Tube straw = new(), juice = new();
    readonly Character friend;
    readonly Vector2 top;
    float run = 1 + Gulp;                            // how far the juice has come, as a part of its length

    public Root(Thing ground, Character friend, Palette colour, float x, float y) : base(ground, order: 5)
    {
        (this.friend, top, Scale, LetsPressesThrough) = (friend, new(x, y), new(Thick), true);
        straw.Wall = colour.Base;
    }

    /// <summary>Down it runs, and is there.</summary>
    public async Task Run(Palette colour)
    {
        (run, juice.Colour) = (0, colour.Base);
        Play(Effects.Slurp);
        await Until(() => run >= 1);
    }

    /// <summary>Past his ear, and up to the corner of his mouth.</summary>
    void Lay()
    {
        line.Clear();
        var (begin, mouth) = (ToLocal(Parent!.ToScene(top)), ToLocal(friend.Mouth));
        var side = MathF.Sign(begin.X - mouth.X);
        var beside = mouth + new Vector2(92 * side, 6);
        Tube.Bend(line, Step, begin, begin - new Vector2(0, 60), beside + new Vector2(20 * side, 70), beside);
        Tube.Bend(line, Step, beside, beside - new Vector2(10 * side, 40), mouth + new Vector2(45 * side, -44), mouth + new Vector2(6 * side, -2));
    }

    protected override void Advance(float seconds)
    {
        Lay();
        run = MathF.Min(1 + Gulp, run + Pace / Thick / Step * seconds / line.Count);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        var last = line.Count - 1;
        straw.Draw(painter.Canvas, line, 0, last, isFull: false);
        juice.Draw(painter.Canvas, line, (int)(MathF.Max(0, run - Gulp) * last), (int)(MathF.Min(1, run) * last), isFull: true);
    }
}
