using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>One of the spaghetti, stuck to a cheek: stiff at first, limp in steam, and wound up by a spoon.</summary>
sealed class Whisker(Thing face, float length, float rise) : Thing(face, order: 2)
{
    const int Steps = 40;
    const float Stiffness = 160, Friction = 6, Coils = 2.2f;
    static readonly SKPaint brush = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
    readonly SKPathBuilder pen = new();
    Vector2 shape, speed;

    public float Length { get; set; } = length;
    /// <summary>How far it hangs down, and how far it is wound up, from 0 to 1. It springs there.</summary>
    public Vector2 Goal { get; set; }

    public void Bounce() => speed -= new Vector2(0, 9);

    protected override void Advance(float seconds)
    {
        speed += ((Goal - shape) * Stiffness - speed * Friction) * seconds;
        shape += speed * seconds;
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        var place = Vector2.Zero;
        pen.MoveTo(0, 0);
        for (var i = 1; i <= Steps; i++)
        {
            var part = i / (float)Steps;
            var angle = float.DegreesToRadians(rise - shape.X * MathF.Min(1, 1.6f * part) * (90 + rise) + 360 * Coils * shape.Y * part * part);
            place += Length / Steps * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            pen.LineTo(place.X, -place.Y);
        }
        using var path = pen.Detach();
        painter.Enter(world);
        foreach (var (colour, width) in (ReadOnlySpan<(SKColor, float)>)[(Palette.Butter.Line, 15), (Palette.Butter.Base, 8), (Palette.Butter.Light, 3)])
        {
            (brush.Color, brush.StrokeWidth) = (colour, width);
            painter.Canvas.DrawPath(path, brush);
        }
    }
}
