/*
 * Keeps a trail of places and draws it as a wide, round-ended tunnel. Dig adds to the newest end
 * and rebuilds the shape that Draw strokes, while Behind walks the same list backwards, so it
 * needs at least one place dug before.
 */
using SkiaSharp;
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>What has been dug, and the way through it for all who follow.</summary>
sealed class Tunnel(Thing earth) : Thing(earth, order: -20)
{
    const float Wide = 120, Step = 22, Surface = 95;
    const int Longest = 66;                          // steps: the oldest fall in
    /// <summary>
    /// Drawn widest first, 154, 136, then 120, so 9 of the edge and 8 of the rim stay visible on
    /// each side.
    /// </summary>
    static readonly SKPaint edge = Brush(0xFFC98A5E, Wide + 34), rim = Brush(0xFF3B1810, Wide + 16), hollow = Brush(0xFF5A2F4E, Wide);
    readonly List<Vector2> way = [];
    SKPath shape = new();

    static SKPaint Brush(uint colour, float wide) =>
        new() { Color = colour, StrokeWidth = wide, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };

    /// <summary>Whether it is longer now.</summary>
    public bool Dig(Vector2 place)
    {
        if (way.Count > 0 && Vector2.Distance(way[^1], place) < Step) return false;
        way.Add(place);
        if (way.Count > Longest) way.RemoveAt(0);
        using var pen = new SKPathBuilder();
        var isBelow = false;
        foreach (var point in way)
        {
            // A place above the surface breaks the line, and the next one below starts a new
            // stretch.
            if (point.Y > Surface) isBelow = false;
            else if (isBelow) pen.LineTo(point.X, -point.Y);
            else
            {
                pen.MoveTo(point.X, -point.Y);
                isBelow = true;
            }
        }
        shape.Dispose();
        shape = pen.Detach();
        return true;
    }

    /// <summary>So far behind where it ends now.</summary>
    public Vector2 Behind(float far)
    {
        for (var i = way.Count - 1; i > 0; i--)
        {
            var step = Vector2.Distance(way[i], way[i - 1]);
            // With places 22 apart, 30 behind uses up one step and goes 8/22 into the next. Dig's
            // spacing keeps the divisor above zero.
            if (far <= step) return Vector2.Lerp(way[i], way[i - 1], far / step);
            far -= step;
        }
        return way[0];
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        foreach (var brush in (ReadOnlySpan<SKPaint>)[edge, rim, hollow]) painter.Canvas.DrawPath(shape, brush);
    }
}
