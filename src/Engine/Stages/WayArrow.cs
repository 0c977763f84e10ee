using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Lies under the finger of a hint: this is no tap, but goes this way, or to and fro.</summary>
sealed class WayArrow : Thing
{
    const float Head = 36, Least = 3 * Head, Most = 340;
    static readonly SKPaint edge = HoldingRing.Pencil(28, 0x84451A), light = HoldingRing.Pencil(15, 0xFFFAE0);
    readonly SKPoint[] lines;                        // from and to, again and again
    readonly Vector2 middle;

    /// <param name="from">Both places are in the scene.</param>
    public WayArrow(Thing parent, Vector2 from, Vector2 to, bool leadsBack) : base(parent)
    {
        var half = Vector2.Normalize(to - from) * Math.Clamp(Vector2.Distance(from, to), Least, Most) / 2;
        middle = leadsBack ? (from + to) / 2 : from + half;
        lines = [.. new[] { -half, half }.Concat(HeadAt(half)).Concat(leadsBack ? HeadAt(-half) : []).Select(static point => new SKPoint(point.X, -point.Y))];
    }

    /// <summary>It stays there, wherever the finger goes.</summary>
    public void Stay() => Position = Parent!.ToLocal(middle);

    static Vector2[] HeadAt(Vector2 tip)
    {
        var back = Vector2.Normalize(tip) * Head;
        return [tip, tip - Vector2.Transform(back, Matrix3x2.CreateRotation(MathF.PI / 4)), tip, tip - Vector2.Transform(back, Matrix3x2.CreateRotation(-MathF.PI / 4))];
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        painter.Canvas.DrawPoints(SKPointMode.Lines, lines, edge);
        painter.Canvas.DrawPoints(SKPointMode.Lines, lines, light);
    }
}
