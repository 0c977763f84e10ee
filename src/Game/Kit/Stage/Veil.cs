using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>One colour all over the screen, as thick as it is opaque.</summary>
public class Veil(Thing parent, SKColor colour, int order) : Thing(parent, order: order)
{
    readonly SKPaint paint = new();

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        paint.Color = colour.WithAlpha((byte)(255 * opacity));
        painter.Canvas.DrawRect(-960, -540, 1920, 1080, paint);
    }
}
