/*
 * Part breaks a star into five pieces that stay where they were, each moved outwards by a small
 * gap. The constructor works out a kite from the centre to one tip, takes the picture inside its
 * bounding box from the whole, and keeps a wedge that DrawShape fills, DrawOver outlines and
 * LetsThrough tests. Positions on a piece count from the middle of that box, with y up, while the
 * path has y down.
 */
using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>One of a star's five points, cut from its middle between them, with all that lies on it.</summary>
sealed class StarPoint : Stencil, ISlice
{
    const int Count = 5;
    const float Notch = 0.62f, Gap = 4;              // Notch: how far from the middle the points part
    static readonly SKPaint shape = new() { IsAntialias = true };
    /// <summary>
    /// SrcATop colours only pixels that are already painted, so the line stays on the piece.
    /// </summary>
    static readonly SKPaint cut = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 9, BlendMode = SKBlendMode.SrcATop, Color = Palette.Crust.Line };
    readonly SKPath wedge;
    readonly Vector2 half, inmost, tip;              // the last two on itself

    StarPoint(Thing parent, Thing whole, float radius, int number) : base(parent, 0, 0, order: 2)
    {
        Vector2 outmost = radius * Towards(number), left = Notch * radius * Towards(number - 0.5f), right = Notch * radius * Towards(number + 0.5f);
        Vector2[] corners = [Vector2.Zero, left, outmost, right];
        // For radius 100 and number 0 the corners span x -36 to 36 and y 0 to 100. The margin of
        // 10 puts the middle at (0, 50).
        var (low, high) = (corners.Aggregate(Vector2.Min) - new Vector2(0.1f * radius), corners.Aggregate(Vector2.Max) + new Vector2(0.1f * radius));
        var middle = (low + high) / 2;
        (half, inmost, tip) = ((high - low) / 2, -middle, outmost - middle);
        (Position, Scale) = (parent.ToLocal(whole.ToScene(middle + Gap * Towards(number))), whole.ScaleInScene / parent.ScaleInScene);
        whole.Cut(this, middle, 2 * half);
        using var pen = new SKPathBuilder();
        // Tripled, the outer edges lie far outside the box, so only the two cuts through the
        // centre bound the piece.
        pen.AddPoly([.. new[] { Vector2.Zero, 3 * left, 3 * outmost, 3 * right }.Select(corner => new SKPoint(corner.X - middle.X, middle.Y - corner.Y))]);
        wedge = pen.Detach();
    }

    public static void Part(Thing parent, Thing whole, float width)
    {
        for (var number = 0; number < Count; number++) _ = new StarPoint(parent, whole, width / 2, number);
    }

    public override Vector2 Extent => half;
    protected override SKRect Bounds => new(-half.X, -half.Y, half.X, half.Y);
    protected override bool LetsThrough(Vector2 local) => wedge.Contains(local.X, -local.Y);

    public Vector2? Innermost(Thing left)
    {
        // Walks from the centre to the tip, without the centre itself. The cast makes a miss null
        // instead of (0, 0).
        const int steps = 12;
        return Enumerable.Range(1, steps).Select(step => ToScene(Vector2.Lerp(inmost, tip, (float)step / steps)))
            .Where(place => left.Covers(place)).Cast<Vector2?>().FirstOrDefault();
    }

    // The first one points up.
    static Vector2 Towards(float number) => new(MathF.Sin(number * MathF.Tau / Count), MathF.Cos(number * MathF.Tau / Count));

    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(wedge, cut);
    }

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(wedge, shape);
    }
}
