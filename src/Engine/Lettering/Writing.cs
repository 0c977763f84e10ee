using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A text drawn with two brushes: a wide one for the line around it, a narrower one over it.</summary>
sealed class Writing : Picture
{
    const float Thin = 23, Thick = 48, Depth = 9, Margin = 2;

    readonly SKPath strokes, hollows;
    readonly SKColor fill, line;
    readonly Vector2 reach;

    /// <param name="strokes">Around the middle of the text.</param>
    /// <param name="hollows">What is filled with the line's colour, so that nothing shines through an "o" like a speck.</param>
    public Writing(string text, SKPath strokes, SKPath hollows, SKColor fill, SKColor line)
    {
        (Name, this.strokes, this.hollows, this.fill, this.line) = (text, strokes, hollows, fill, line);
        var box = strokes.TightBounds;
        reach = new Vector2(box.Right, Math.Max(50, Math.Max(-box.Top, box.Bottom))) + new Vector2(Thick / 2 + Margin, Thick / 2 + Depth + Margin);
    }

    public override string Name { get; }
    public override Vector2 Size => reach * 2;

    public override void Draw(SKCanvas canvas)
    {
        using var brush = new SKPaint { IsAntialias = true, IsStroke = true, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        using var filler = new SKPaint { IsAntialias = true, Color = line };
        (brush.Color, brush.StrokeWidth) = (line, Thick);
        canvas.Translate(reach.X, reach.Y + Depth);
        foreach (var up in (ReadOnlySpan<float>)[0, Depth / 2, Depth / 2])   // thicker below, as if cut out of dough
        {
            canvas.Translate(0, -up);
            canvas.DrawPath(strokes, brush);
        }
        canvas.DrawPath(hollows, filler);
        (brush.Color, brush.StrokeWidth) = (fill, Thin);
        canvas.DrawPath(strokes, brush);
    }

    public override bool Covers(Vector2 point, float margin = 0) =>
        point.X >= -margin && point.Y >= -margin && point.X <= Size.X + margin && point.Y <= Size.Y + margin;
}
