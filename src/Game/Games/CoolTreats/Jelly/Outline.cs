using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>The outline of a jelly as a row of points from its left foot over the top to its right foot: any two of them can melt into each other.</summary>
static class Outline
{
    public const int Count = 240;
    const int Fine = 2000, Rounding = 5;

    public static Vector2[] Of(Twin twin)
    {
        using var shapes = SKPath.ParseSvgPathData(twin.Outline);
        using var whole = shapes.Simplify();
        using var measure = new SKPathMeasure(whole, forceClosed: true);
        var round = Enumerable.Range(0, Fine).Select(i => measure.GetPosition(measure.Length * i / Fine)).Select(point => new Vector2(point.X, point.Y)).ToArray();
        var (left, right) = (Corner(round, round.Min(static point => point.X < 0 && point.Y > -1 ? point.X : 0)), 0);
        right = Corner(round, round.Max(static point => point.X > 0 && point.Y > -1 ? point.X : 0));
        var isClockwise = round[(left + Fine / 100) % Fine].Y < -5;
        var way = isClockwise ? (right - left + Fine) % Fine : (left - right + Fine) % Fine;
        Vector2[] points = [.. Enumerable.Range(0, Count).Select(i => round[(left + (isClockwise ? 1 : -1) * way * i / (Count - 1) + Fine) % Fine])];
        for (var time = 0; time < Rounding; time++)
            points = [points[0], .. Enumerable.Range(1, Count - 2).Select(i => (points[i - 1] + 2 * points[i] + points[i + 1]) / 4), points[^1]];
        return points;
    }

    static int Corner(Vector2[] round, float x) => Array.FindIndex(round, point => point.X == x && point.Y > -1);
}
