namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>From a jug down to somebody's mouth.</summary>
sealed class Root(Thing ground, Character friend, Palette colour, float x, float y) : Hose(ground, colour, thick: 1.7f)
{
    /// <summary>Past his ear, and up to the corner of his mouth.</summary>
    protected override void Lay(List<Vector2> line)
    {
        var (begin, mouth) = (ToLocal(Parent!.ToScene(x, y)), ToLocal(friend.Mouth));
        var side = MathF.Sign(begin.X - mouth.X);
        var beside = mouth + new Vector2(92 * side, 6);
        Tube.Bend(line, Step, begin, begin - new Vector2(0, 60), beside + new Vector2(20 * side, 70), beside);
        Tube.Bend(line, Step, beside, beside - new Vector2(10 * side, 40), mouth + new Vector2(45 * side, -44), mouth + new Vector2(6 * side, -2));
    }
}
