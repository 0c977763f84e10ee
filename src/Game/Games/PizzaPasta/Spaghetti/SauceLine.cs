/*
 * Lays a line of sauce along the way of the bottle's tip, while the pointer holds this sauce's
 * bottle over the noodles. Advance adds points to one growing path, and Draw paints the whole of
 * it; IsDrawn judges the length added since it was last asked.
 */
using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Whoever carries its bottle over the spaghetti draws with it.</summary>
sealed class SauceLine(Food noodles, Sauce sauce) : Thing(noodles, order: 1)
{
    const float Enough = 250;
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPathBuilder pen = new();
    Vector2? last;
    float length;

    /// <summary>The child has drawn with it: then the bottle needn't squirt by itself.</summary>
    public bool IsDrawn()
    {
        // Asking starts the count again: a second call gives false until more than 250 has been
        // added.
        var isDrawn = length > Enough;
        length = 0;
        return isDrawn;
    }

    // Over the noodles the bottle stands on its head.
    protected override void Advance(float seconds)
    {
        // With no last point, the next one begins a new stroke, so no line crosses the gap and the
        // gap adds no length.
        if (Scene.Loop.Pointer.Hand is not TrayChoice bottle || bottle.Picture != sauce.Bottle) { last = null; return; }
        var tip = bottle.Place - new Vector2(0, bottle.Extent.Y * bottle.ScaleInScene.Y);
        var isOver = noodles.Covers(tip);
        bottle.Turn = isOver ? 180 : 0;
        if (!isOver) { last = null; return; }
        var place = ToLocal(tip);
        if (last is not { } before)
        {
            Play(Effects.SqueezeBottle);
            pen.MoveTo(place.X, -place.Y);
        }
        else length += Vector2.Distance(before, place);
        pen.LineTo(place.X, -place.Y);
        last = place;
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        using var path = pen.Snapshot();
        painter.Enter(world);
        // The widest goes first: 22 over 34 leaves an edge of 6 on either side.
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(sauce.Colour.Line, 34), (sauce.Colour.Base, 22), (sauce.Colour.Light, 6)])
        {
            (brush.Color, brush.StrokeWidth) = (colour, width);
            painter.Canvas.DrawPath(path, brush);
        }
    }
}
