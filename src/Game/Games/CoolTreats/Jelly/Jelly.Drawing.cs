using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Jelly;

// How it is drawn: like all food, but its outline is never the same.
sealed partial class Jelly
{
    readonly SKPaint fill = new() { IsAntialias = true };
    readonly SKPaint stroke = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    readonly SKPathBuilder pen = new();
    /// <summary>Air in it: parts of its width and height, and how large.</summary>
    static readonly (float X, float Y, float Size)[] bubbles =
        [(-0.43f, 0.62f, 15), (-0.35f, 0.3f, 9), (-0.22f, 0.76f, 11), (-0.1f, 0.24f, 17), (0.09f, 0.84f, 9), (0.2f, 0.38f, 14), (0.33f, 0.7f, 10), (0.42f, 0.34f, 16)];

    // Whatever stands on a narrow foot has a round one: flutes would be legs.
    int Flutes => points[^1].X - points[0].X is var wide && wide < 300 ? 1 : (int)MathF.Round(wide / 82);

    SKPath Path()
    {
        pen.MoveTo(points[0].X, -points[0].Y);
        for (var i = 1; i < points.Length; i++) pen.LineTo(points[i].X, -points[i].Y);
        var (left, right) = (points[0].X, points[^1].X);
        for (var i = 0; i < Flutes; i++) pen.QuadTo(float.Lerp(right, left, (i + 0.5f) / Flutes), 34, float.Lerp(right, left, (i + 1f) / Flutes), 0);
        pen.Close();
        return pen.Detach();
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        using var path = Path();
        var canvas = painter.Canvas;
        fill.Color = Colour.Base.WithAlpha(70);      // it glows on whatever it stands on
        canvas.DrawOval(0, 14, 0.62f * (points[^1].X - points[0].X), 44, fill);
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        fill.Color = Colour.Base.WithAlpha(196);        // whoever is behind it is seen
        canvas.DrawPath(path, fill);
        canvas.Save();
        canvas.Scale(0.62f, 0.62f, 0, -290 * height.Value);
        fill.Color = Colour.Light.WithAlpha(105);
        canvas.DrawPath(path, fill);
        canvas.Restore();
        Shine(canvas);
        Line(canvas, path, Colour.Shade.WithAlpha(110), 64, -20, -18);
        Line(canvas, path, Colour.Light, 12, 13, 12);
        (stroke.Color, stroke.StrokeWidth) = (Colour.Light.WithAlpha(150), 16);
        for (var i = 0; i < Flutes; i++) canvas.DrawPoint(float.Lerp(points[0].X, points[^1].X, (i + 0.5f) / Flutes), -8, stroke);     // light falls through it
        (stroke.Color, stroke.StrokeWidth) = (Colour.Shade.WithAlpha(170), 9);
        for (var i = 1; i < Flutes; i++)
        {
            var x = float.Lerp(points[0].X, points[^1].X, i / (float)Flutes);
            canvas.DrawLine(x, 0, 0.93f * x, -100 * height.Value, stroke);
        }
        canvas.Restore();
        Line(canvas, path, Colour.Shade, 12);
        if (bites.Count > 0) return;                 // the first one took its glint along
        (stroke.Color, stroke.StrokeWidth) = (SKColors.White, 17);
        var cheek = Array.FindIndex(points, point => point.Y > 300 * height.Value);
        Glint(canvas, cheek, cheek + 14);
        Glint(canvas, cheek + 17, cheek + 19);
    }

    // Light falls through it, gathers where it leaves, and glitters in the air that is caught in there.
    void Shine(SKCanvas canvas)
    {
        var (wide, high) = (points[^1].X - points[0].X, 350 * height.Value);
        foreach (var part in (ReadOnlySpan<float>)[1, 0.72f, 0.42f])
        {
            fill.Color = Colour.Light.WithAlpha(75);
            canvas.DrawOval(0.12f * wide, -0.2f * high, 0.36f * part * wide, 0.17f * part * high, fill);
        }
        foreach (var (x, y, size) in bubbles)
        {
            fill.Color = Colour.Light.WithAlpha(110);
            canvas.DrawCircle(x * wide, -y * high, size, fill);
            fill.Color = SKColors.White.WithAlpha(200);
            canvas.DrawCircle(x * wide - 0.3f * size, -y * high - 0.3f * size, 0.3f * size, fill);
        }
    }

    // Light on its wet skin, a little within the outline.
    void Glint(SKCanvas canvas, int from, int to)
    {
        var inwards = points[from..to].Select(point => Vector2.Lerp(point, new(0, 250 * height.Value), 0.2f));
        canvas.DrawPoints(SKPointMode.Polygon, [.. inwards.Select(static point => new SKPoint(point.X, -point.Y))], stroke);
    }

    void Line(SKCanvas canvas, SKPath path, SKColor colour, float width, float x = 0, float y = 0)
    {
        (stroke.Color, stroke.StrokeWidth) = (colour, width);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.DrawPath(path, stroke);
        canvas.Restore();
    }
}
