using SkiaSharp;
namespace Pipkin;

/// <summary>Paints what is shown now. A new screen opens in the last one, as the hole of a growing doughnut.</summary>
static class Iris
{
    const float Seconds = 0.6f, Reach = 1220;
    static readonly (SKPaint Brush, float Further)[] doughnut =
    [
        (Brush(Palette.Crust.Line, 132), 0), (Brush(Palette.Crust.Base, 112), 0), (Brush(Palette.Pink.Shade, 88), 0), (Brush(Palette.Pink.Base, 76), 0),
        (Sprinkles(SKColors.White), -20), (Sprinkles(Palette.Butter.Base), 2), (Sprinkles(Palette.Sky.Base), 22),
    ];

    public static void Paint(Loop loop, Painter painter, SKCanvas canvas, bool isPixelTrue)
    {
        for (var i = 0; i < loop.Scenes.Count; i++) painter.Paint(loop.Scenes[i], canvas, isPixelTrue);
        if (loop.Left.Count == 0 || loop.Scenes is not [var first, ..] || first.Clock.Now >= Seconds) return;
        var radius = Reach * Ease.InOut(first.Clock.Now / Seconds);
        using var hole = new SKRoundRect(SKRect.Create(-radius, -radius, 2 * radius, 2 * radius), radius);
        canvas.Save();
        canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        foreach (var scene in loop.Left) painter.Paint(scene, canvas, isPixelTrue);
        canvas.Restore();
        foreach (var (brush, further) in doughnut) canvas.DrawCircle(0, 0, MathF.Max(0, radius + further), brush);
    }

    static SKPaint Brush(SKColor colour, float width) => new() { Color = colour, StrokeWidth = width, IsStroke = true, IsAntialias = true };

    static SKPaint Sprinkles(SKColor colour)
    {
        var brush = Brush(colour, 12);
        (brush.StrokeCap, brush.PathEffect) = (SKStrokeCap.Round, SKPathEffect.CreateDash([20, 130], 0));
        return brush;
    }
}
