using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Something soft that reaches from one place to another, however far that is: a sleeve, a tongue.</summary>
public sealed class Band(Thing parent, Palette colour, float thickness, int order = 0) : Thing(parent, order: order)
{
    const float Line = 8;
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPathBuilder pen = new();
    readonly SKPath?[] layers = new SKPath?[3];      // edge, light and inside: each begins a little earlier, so that no seam is seen
    (Vector2 From, Vector2 Bend, Vector2 To, float Begin) way;
    SKPathEffect? dashes;

    /// <summary>With its outline.</summary>
    public float Thickness { get; set; } = thickness;
    /// <summary>The colour of the rings round it.</summary>
    public Palette? Rings { get; init; }
    /// <summary>It has round ends, and hangs in one long curve.</summary>
    public bool IsRibbon { get; init; }

    /// <summary>Where it lies on its parent.</summary>
    /// <param name="bend">Its elbow.</param>
    /// <param name="begin">How much of it is left out at the beginning.</param>
    public void Lie(Vector2 from, Vector2 bend, Vector2 to, float begin = 0)
    {
        if (way == (from, bend, to, begin)) return;
        way = (from, bend, to, begin);
        dashes?.Dispose();
        dashes = null;
        var (before, after) = (Near(bend, from), Near(bend, to));
        pen.MoveTo(from.X, -from.Y);
        pen.LineTo(before.X, -before.Y);
        pen.QuadTo(bend.X, -bend.Y, after.X, -after.Y);
        pen.LineTo(to.X, -to.Y);
        using var whole = pen.Detach();
        using var measure = new SKPathMeasure(whole);
        for (var i = 0; i < layers.Length; i++)
        {
            layers[i]?.Dispose();
            layers[i] = measure.GetSegment(MathF.Max(0, begin - i * Line), measure.Length, startWithMoveTo: true);
        }
    }

    // What is soft has no corners.
    Vector2 Near(Vector2 bend, Vector2 end) => Vector2.Lerp(bend, end, IsRibbon ? 1 : Math.Clamp(Thickness / MathF.Max(1, Vector2.Distance(bend, end)), 0.55f, 0.9f));

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (layers is not [{ } edge, { } light, { } inner]) return;
        painter.Enter(world);
        brush.StrokeCap = IsRibbon ? SKStrokeCap.Round : SKStrokeCap.Butt;
        var inside = Thickness - 2 * Line;
        Stroke(painter.Canvas, edge, colour.Line, Thickness);
        Stroke(painter.Canvas, edge, colour.Shade, inside);
        Stroke(painter.Canvas, light, colour.Light, 0.82f * inside, -0.09f * inside);
        Stroke(painter.Canvas, inner, colour.Base, 0.7f * inside, -0.02f * inside);
        if (Rings is null) return;
        brush.StrokeCap = SKStrokeCap.Butt;
        brush.PathEffect = dashes ??= SKPathEffect.CreateDash([0.4f * inside, 0.7f * inside], way.Begin);
        Stroke(painter.Canvas, edge, Rings.Base, inside);
        brush.PathEffect = null;
    }

    static void Stroke(SKCanvas canvas, SKPath path, SKColor colour, float width, float shift = 0)
    {
        (brush.Color, brush.StrokeWidth) = (colour, width);
        canvas.Translate(shift, shift);
        canvas.DrawPath(path, brush);
        canvas.Translate(-shift, -shift);
    }
}
