/*
 * Draws a curtain as a filled screen with a round, ringed hole, whose radius Cover sets and Draw
 * reads on each frame.
 */
using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A hole that gets smaller round the middle of the table, as at the end of an old cartoon.</summary>
sealed class Iris(Thing screen, Palette colour) : Curtain(screen, Effects.Thwip)
{
    /// <summary>
    /// Wider than the 1101 from the middle to a corner, so the ring, too, is out of sight when
    /// open.
    /// </summary>
    const float Widest = 1150, Line = 26;
    static readonly SKRect all = new(-960, -540, 960, 540);
    readonly SKPaint ground = new() { Color = colour.Line }, edge = new() { Color = colour.Base, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = Line };
    float radius;

    protected override void Cover(float part, bool isOpening) => radius = (1 - part) * Widest;

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        using var pen = new SKPathBuilder();
        pen.AddCircle(0, 0, radius);
        using var hole = pen.Detach();
        painter.Canvas.Save();
        // Only what lies outside the circle is painted; Restore lifts this before the ring is
        // drawn across its edge.
        painter.Canvas.ClipPath(hole, SKClipOperation.Difference, antialias: true);
        painter.Canvas.DrawRect(all, ground);
        painter.Canvas.Restore();
        if (radius > 0) painter.Canvas.DrawCircle(0, 0, radius, edge);
    }
}
