using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A piece of a line, drawn as a striped straw or as what is in it.</summary>
sealed class Tube
{
    const float Thick = 13, Edge = 4, Stripe = 15;
    readonly SKPaint edge = Line(Thick + 2 * Edge, Palette.Coral.Line), wall = Line(Thick, SKColors.White),
        stripes = Line(Thick, Palette.Coral.Base), content = Line(Thick - 1, SKColors.White);
    SKPath path = new();
    (int, int, Vector2) drawn;

    public Tube()
    {
        stripes.PathEffect = SKPathEffect.CreateDash([Stripe, Stripe], 0);
        stripes.StrokeCap = SKStrokeCap.Butt;
    }

    /// <summary>Of what runs through it: the stripes can be seen under that.</summary>
    public SKColor Colour { set => content.Color = value.WithAlpha(150); }
    public SKColor Wall { set => (stripes.Color, edge.Color) = (value, new((byte)(value.Red / 2), (byte)(value.Green / 2), (byte)(value.Blue / 2))); }

    static SKPaint Line(float width, SKColor colour) => new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, Color = colour, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round,
    };

    /// <summary>The line goes on from here to there in steps of about this length. It sets out towards a, and arrives from b.</summary>
    public static void Bend(List<Vector2> line, float step, Vector2 from, Vector2 a, Vector2 b, Vector2 to)
    {
        var steps = (int)((Vector2.Distance(from, a) + Vector2.Distance(a, b) + Vector2.Distance(b, to)) / step);
        for (var i = 0; i <= steps; i++)
        {
            var (part, rest) = (i / (float)steps, 1 - i / (float)steps);
            line.Add(rest * rest * rest * from + 3 * rest * rest * part * a + 3 * rest * part * part * b + part * part * part * to);
        }
    }

    public void Draw(SKCanvas canvas, List<Vector2> line, int from, int to, bool isFull)
    {
        if (to <= from) return;
        if (drawn != (from, to, line[0])) Follow(line, from, to);
        if (isFull) { canvas.DrawPath(path, content); return; }
        canvas.DrawPath(path, edge);
        canvas.DrawPath(path, wall);
        canvas.DrawPath(path, stripes);
    }

    void Follow(List<Vector2> line, int from, int to)
    {
        drawn = (from, to, line[0]);
        using var pen = new SKPathBuilder();
        pen.MoveTo(line[from].X, -line[from].Y);
        for (var i = from + 1; i <= to; i++) pen.LineTo(line[i].X, -line[i].Y);
        path.Dispose();
        path = pen.Detach();
    }
}
