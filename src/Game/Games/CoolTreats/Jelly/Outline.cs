using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>The outline of a jelly as a row of points from its left foot over the top to its right foot: any two of them can melt into each other.</summary>
static class Outline
{
    public const int Count = 240;
    const int Fine = 2000, Rounding = 5;

    public static Vector2[] Of(Twin twin)
    {
        var ring = Ring(twin);
        var left = Array.IndexOf(ring, ring.Where(IsFoot).MinBy(static point => point.X));
        ring = [.. ring[left..], .. ring[..left]];
        if (IsFoot(ring[Count / 10])) ring = [ring[0], .. ring[1..].Reverse()];      // it went along the ground first
        var right = Array.IndexOf(ring, ring.Where(IsFoot).MaxBy(static point => point.X));
        Vector2[] points = [.. Enumerable.Range(0, Count).Select(i => ring[right * i / (Count - 1)])];
        for (var time = 0; time < Rounding; time++)
            points = [points[0], .. Enumerable.Range(1, Count - 2).Select(i => (points[i - 1] + 2 * points[i] + points[i + 1]) / 4), points[^1]];
        return points;
    }

    static bool IsFoot(Vector2 point) => point.Y > -1;

    /// <summary>All its shapes as one, once round.</summary>
    static Vector2[] Ring(Twin twin)
    {
        using var shapes = SKPath.ParseSvgPathData(twin.Outline);
        using var whole = shapes.Simplify();
        using var measure = new SKPathMeasure(whole, forceClosed: true);
        return [.. Enumerable.Range(0, Fine).Select(i => measure.GetPosition(measure.Length * i / Fine)).Select(static point => new Vector2(point.X, point.Y))];
    }
}
