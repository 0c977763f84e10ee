using SkiaSharp;
namespace Pipkin;

/// <summary>Paints what is shown now. A new screen opens in the last one, as the hole of a growing doughnut.</summary>
static class Iris
{
    const float Seconds = 0.6f, Reach = 1220;
    static readonly SKPaint[] doughnut = [Ring(Palette.Crust.Line, 132), Ring(Palette.Crust.Base, 112), Ring(Palette.Pink.Shade, 88), Ring(Palette.Pink.Base, 76)];
    static readonly (SKPaint Brush, float Further)[] sprinkles =
        [(Plain(SKColors.White), -20), (Plain(Palette.Butter.Base), 2), (Plain(Palette.Sky.Base), 22)];

    public static void Paint(Loop loop, Painter painter, SKCanvas canvas, bool isPixelTrue)
    {
        for (var i = 0; i < loop.Scenes.Count; i++) painter.Paint(loop.Scenes[i], canvas, isPixelTrue);
        if (loop.Left.Count == 0 || loop.SinceChange >= Seconds) return;
        var radius = Reach * Ease.InOut(loop.SinceChange / Seconds);
        using var hole = new SKRoundRect(SKRect.Create(-radius, -radius, 2 * radius, 2 * radius), radius);
        canvas.Save();
        canvas.ClipRoundRect(hole, SKClipOperation.Difference, antialias: true);
        foreach (var scene in loop.Left) painter.Paint(scene, canvas, isPixelTrue);
        canvas.Restore();
        foreach (var brush in doughnut) canvas.DrawCircle(0, 0, radius, brush);
        foreach (var (brush, further) in sprinkles) Sprinkle(canvas, radius + further, brush);
    }

    // One by one: a dashed circle as large as the window takes longer than several frames have.
    static void Sprinkle(SKCanvas canvas, float radius, SKPaint brush)
    {
        for (var way = 0f; way < MathF.Tau * radius; way += 150)
        {
            canvas.Save();
            canvas.RotateRadians(way / radius);
            canvas.DrawRoundRect(radius - 6, 0, 12, 32, 6, 6, brush);
            canvas.Restore();
        }
    }

    static SKPaint Plain(SKColor colour) => new() { Color = colour, IsAntialias = true };
    static SKPaint Ring(SKColor colour, float width) => new() { Color = colour, StrokeWidth = width, IsStroke = true, IsAntialias = true };
}
