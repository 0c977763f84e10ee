using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Rays of light all round. Their shine lies still and only what is cut out of it turns: to turn so large a picture takes the processor several times as long.</summary>
public sealed class Rays(Thing parent, float x, float y, float width) : Image(parent, Interface.Shine, x, y, width)
{
    const int Count = 14;
    readonly SKPath star = Star(width / 2);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Canvas.Save();
        painter.Enter(world);
        painter.Canvas.ClipPath(star, antialias: true);
        var size = new Vector2(world.M11, world.M12).Length();
        base.Draw(painter, new(size, 0, 0, size, world.M31, world.M32), opacity);
        painter.Canvas.Restore();
    }

    static SKPath Star(float radius)
    {
        using var star = new SKPathBuilder();
        for (var edge = 0; edge < 2 * Count; edge += 2)
        {
            star.MoveTo(0, 0);
            star.LineTo(Towards(edge - 0.5f));
            star.LineTo(Towards(edge + 0.5f));
            star.Close();
        }
        return star.Detach();

        SKPoint Towards(float edge) => new(radius * MathF.Cos(edge * MathF.PI / Count), radius * MathF.Sin(edge * MathF.PI / Count));
    }
}
