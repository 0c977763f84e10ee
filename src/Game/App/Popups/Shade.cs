using SkiaSharp;
namespace Pipkin;

/// <summary>Dims the scene beneath a popup and keeps presses from it.</summary>
public sealed class Shade : Thing
{
    static readonly SKPaint paint = new() { Color = new SKColor(0x3A, 0x1F, 0x70) };

    internal Shade(Popup popup) : base(popup, order: -1)
    {
        (IsFixed, Opacity) = (true, 0.02f);
        FadeTo(0.6f, 0.3f);
    }

    protected override bool Shows(Vector2 local, float margin) => true;

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        paint.Color = paint.Color.WithAlpha((byte)(255 * opacity));
        painter.Canvas.DrawRect(-960, -540, 1920, 1080, paint);
    }
}
