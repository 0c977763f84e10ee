using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Beams of light all round, or just one, which falls straight down. Their shine lies still and only what is cut out of it turns:
/// to turn so large a picture takes the processor several times as long.</summary>
/// <param name="breadth">Of each beam, in degrees.</param>
public sealed class Rays(Thing parent, float x, float y, float width, int count = 14, float breadth = 360 / 28f) : Image(parent, Interface.Shine, x, y, width)
{
    readonly SKPath star = Star(width / 2, count, breadth);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Canvas.Save();
        painter.Enter(world);
        painter.Canvas.ClipPath(star, antialias: true);
        var size = new Vector2(world.M11, world.M12).Length();
        base.Draw(painter, new(size, 0, 0, size, world.M31, world.M32), opacity);
        painter.Canvas.Restore();
    }

    static SKPath Star(float radius, int count, float breadth)
    {
        using var star = new SKPathBuilder();
        for (var beam = 0; beam < count; beam++)
        {
            var middle = beam * 360f / count + 90;     // the canvas counts downwards
            star.MoveTo(0, 0);
            star.LineTo(Towards(middle - breadth / 2));
            star.LineTo(Towards(middle + breadth / 2));
            star.Close();
        }
        return star.Detach();

        SKPoint Towards(float degrees) => new(radius * MathF.Cos(float.DegreesToRadians(degrees)), radius * MathF.Sin(float.DegreesToRadians(degrees)));
    }
}
