/*
 * Collects the way of a finger, or of a showing hand, as smooth curves over the glass. Advance
 * adds at most one point a frame to the newest stroke, and Draw paints all of them each time. A
 * frame without a point ends the stroke.
 */
using SkiaSharp;
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>What a finger paints on the glass, over any face behind it. Each stroke has the colour of the next lipstick.</summary>
sealed class Paint(Thing room) : Thing(room, order: Layers.Controls - 5)
{
    const float Step = 8;
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly List<(Palette Colour, SKPathBuilder Line)> strokes = [];
    Vector2? last;

    public Palette Colour { private get; set; } = Palette.Pink;
    /// <summary>Where the hand is that shows it.</summary>
    public Vector2? Guide { private get; set; }

    public void Wipe() => strokes.Clear();

    protected override void Advance(float seconds)
    {
        var finger = Scene.Loop.Pointer.Leads ?? Guide;
        Guide = null;
        if (finger is not { } there) { last = null; return; }
        var place = ToLocal(there);
        // Wipe empties the strokes but leaves last, so the count is asked too: a finger still down
        // then begins a new stroke.
        if (last is not { } before || strokes.Count == 0)
        {
            Play(Effects.Squeak, speed: 0.7f);
            strokes.Add((Colour, new()));
            strokes[^1].Line.MoveTo(place.X, -place.Y);
        }
        else if (Vector2.Distance(before, place) < Step) return;
        else
        {
            // The old point only bends the curve, which ends halfway to the new one. For points at
            // 0, 20 and 40 it ends at 10, then at 30.
            var middle = (before + place) / 2;       // a quick hand has no corners
            strokes[^1].Line.QuadTo(before.X, -before.Y, middle.X, -middle.Y);
        }
        last = place;
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        foreach (var (colour, builder) in strokes)
        {
            using var line = builder.Snapshot();
            // Widest first, so that the narrower shades lie on top.
            foreach (var (shade, width) in (ReadOnlySpan<(SKColor, float)>)[(colour.Line, 62), (colour.Base, 44), (colour.Light, 12)])
            {
                (brush.Color, brush.StrokeWidth) = (shade.WithAlpha((byte)(255 * opacity)), width);
                painter.Canvas.DrawPath(line, brush);
            }
        }
    }
}
