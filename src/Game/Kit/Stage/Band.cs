using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Something soft that reaches from one place to another in one curve, however far that is: a sleeve, a ribbon, a tongue.</summary>
public sealed class Band(Thing parent, Palette colour, float thickness, int order = 0) : Thing(parent, order: order)
{
    const float Line = 8;
    const int Steps = 60;
    static readonly SKPaint fill = new() { IsAntialias = true }, brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round };
    readonly SKPathBuilder pen = new();
    readonly Vector2[] places = new Vector2[Steps + 1], across = new Vector2[Steps + 1];
    (Vector2 From, Vector2 Bend, Vector2 To, float Begin, float Thickness, Vector2? Second) way;
    SKPath? middle, edge, inside, light, inner;
    SKPathEffect? dashes;

    /// <summary>With its outline.</summary>
    public float Thickness { get; set; } = thickness;
    /// <summary>How many times as thick it is at its two ends.</summary>
    public (float From, float To) Taper { get; init; } = (1, 1);
    /// <summary>The colour of the rings round it.</summary>
    public Palette? Rings { get; init; }
    /// <summary>A darker line runs along its middle, as on a tongue.</summary>
    public bool HasGroove { get; init; }
    /// <summary>What lies before it, on its own place.</summary>
    internal SKPath? Behind { get; set; }

    /// <summary>Where it lies on its parent.</summary>
    /// <param name="bend">What its curve is drawn to.</param>
    /// <param name="begin">How much of it is left out at the beginning.</param>
    /// <param name="second">And then to this, if it has two bends, as a swan's neck has.</param>
    public void Lie(Vector2 from, Vector2 bend, Vector2 to, float begin = 0, Vector2? second = null)
    {
        if (way == (from, bend, to, begin, Thickness, second)) return;
        way = (from, bend, to, begin, Thickness, second);
        Forget();
        pen.MoveTo(from.X, -from.Y);
        if (second is { } other) pen.CubicTo(bend.X, -bend.Y, other.X, -other.Y, to.X, -to.Y);
        else pen.QuadTo(bend.X, -bend.Y, to.X, -to.Y);
        using var whole = pen.Detach();
        using var measure = new SKPathMeasure(whole);
        if (begin >= measure.Length) return;         // nothing of it is left
        for (var i = 0; i <= Steps; i++)
        {
            measure.GetPositionAndTangent(float.Lerp(begin, measure.Length, i / (float)Steps), out var place, out var along);
            (places[i], across[i]) = (new(place.X, place.Y), new(-along.Y, along.X));
            Add(places[i], isFirst: i == 0);
        }
        middle = pen.Detach();
        (edge, inside) = (Shape(0, 1), Shape(Line, 1));
        (light, inner) = (Shape(Line, 0.82f), Shape(Line, 0.7f));
    }

    /// <summary>All of it that is further from its edge than this, or a part of that.</summary>
    SKPath Shape(float depth, float part)
    {
        for (var i = 0; i <= Steps; i++) Add(places[i] - Half(i) * across[i], isFirst: i == 0);
        for (var i = Steps; i >= 0; i--) Add(places[i] + Half(i) * across[i]);
        pen.Close();
        foreach (var end in (ReadOnlySpan<int>)[0, Steps]) pen.AddCircle(places[end].X, places[end].Y, Half(end));
        return pen.Detach();

        float Half(int step) => part * (Thickness / 2 * float.Lerp(Taper.From, Taper.To, step / (float)Steps) - depth);
    }

    void Add(Vector2 place, bool isFirst = false)
    {
        if (isFirst) pen.MoveTo(place.X, place.Y);
        else pen.LineTo(place.X, place.Y);
    }

    void Forget()
    {
        foreach (var path in (ReadOnlySpan<SKPath?>)[middle, edge, inside, light, inner]) path?.Dispose();
        dashes?.Dispose();
        (middle, dashes) = (null, null);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (middle is null) return;
        painter.Enter(world);
        var (canvas, wide) = (painter.Canvas, Thickness - 2 * Line);
        canvas.Save();
        if (Behind is not null) canvas.ClipPath(Behind, SKClipOperation.Difference, antialias: true);
        Fill(canvas, edge!, colour.Line);
        Fill(canvas, inside!, colour.Shade);
        Fill(canvas, light!, colour.Light, -0.09f * wide);
        Fill(canvas, inner!, colour.Base, -0.02f * wide);
        if (Rings is not null)
        {
            canvas.ClipPath(inside!, antialias: true);
            brush.StrokeCap = SKStrokeCap.Butt;
            brush.PathEffect = dashes ??= SKPathEffect.CreateDash([0.4f * wide, 0.7f * wide], 0);
            Stroke(canvas, middle, Rings.Base, 2 * wide);
            (brush.StrokeCap, brush.PathEffect) = (SKStrokeCap.Round, null);
        }
        if (HasGroove) Stroke(canvas, middle, colour.Shade, 0.12f * wide);
        canvas.Restore();
    }

    static void Fill(SKCanvas canvas, SKPath path, SKColor colour, float shift = 0)
    {
        fill.Color = colour;
        canvas.Translate(shift, shift);
        canvas.DrawPath(path, fill);
        canvas.Translate(-shift, -shift);
    }

    static void Stroke(SKCanvas canvas, SKPath path, SKColor colour, float width)
    {
        (brush.Color, brush.StrokeWidth) = (colour, width);
        canvas.DrawPath(path, brush);
    }
}
