using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Whoever carries its bottle over the food draws with it.</summary>
public sealed class SauceLine(Thing parent, Thing food, Sauce sauce, int order = 1) : Thing(parent, order: order), IDrawn
{
    const float Enough = 250, Hasty = 500;           // units, and units a second
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPathBuilder drawn = new(), pen = new();
    Image? bottle;                                   // in the child's hand
    Vector2? last;
    Vector2 hand;
    float length, pace;

    /// <summary>The child has drawn with it: then the bottle needn't squirt by itself. What was hardly a line is gone.</summary>
    public bool IsDrawn()
    {
        var isDrawn = length > Enough;
        using var line = pen.Detach();
        if (isDrawn) drawn.AddPath(line);
        (length, last) = (0, null);
        return isDrawn;
    }

    public void CopyTo(Thing other, Vector2 place)
    {
        using var path = drawn.Snapshot();
        using var line = pen.Snapshot();
        var copy = new SauceLine(other, food, sauce, Order) { Position = place, Scale = Scale };
        copy.drawn.AddPath(path);
        copy.drawn.AddPath(line);
    }

    // Over the food the bottle stands on its head, with its tip where the finger is.
    protected override void Advance(float seconds)
    {
        var held = Scene.Loop.Pointer.Held as Image;
        if (bottle != held) bottle?.Turn = 0;
        bottle = held?.Picture == sauce.Bottle ? held : null;
        if (bottle is null) { last = null; return; }
        var finger = Scene.Loop.Pointer.Place;
        pace = float.Lerp(pace, Vector2.Distance(finger, hand) / seconds, Ease.Follow(12 * seconds));
        hand = finger;
        var isOver = food.Covers(finger);
        bottle.Turn = isOver ? 180 : 0;
        if (!isOver) { last = null; return; }
        bottle.Position = bottle.Parent!.ToLocal(finger + new Vector2(0, bottle.Extent.Y * bottle.ScaleInScene.Y));
        if (last is null && pace > Hasty) return;    // it is still on its way to where the line begins
        var place = ToLocal(finger);
        if (last is not { } before)
        {
            Play(Effects.SqueezeBottle);
            pen.MoveTo(place.X, -place.Y);
        }
        else
        {
            length += Vector2.Distance(before, place);
            var middle = (before + place) / 2;       // a quick hand has no corners
            pen.QuadTo(before.X, -before.Y, middle.X, -middle.Y);
        }
        last = place;
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        using var path = drawn.Snapshot();
        using var line = pen.Snapshot();
        painter.Enter(world);
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)
            [(sauce.Colour.Line, 30), (sauce.Colour.Shade, 21), (sauce.Colour.Base, 15), (sauce.Colour.Light, 5)])
        {
            painter.Canvas.Translate(0, -1.5f);      // it is thick, and shines on top
            (brush.Color, brush.StrokeWidth) = (colour.WithAlpha((byte)(255 * opacity)), width);
            painter.Canvas.DrawPath(path, brush);
            painter.Canvas.DrawPath(line, brush);
        }
    }
}
