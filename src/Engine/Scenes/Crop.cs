using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Shows only what lies within a rectangle of what is on it.</summary>
public class Crop(Thing parent, float x, float y, float width, float height, int order = 0) : Thing(parent, x, y, order)
{
    public Vector2 Size { get; set; } = new(width, height);
    public override Vector2 Extent => Size / 2;

    protected override bool LetsThrough(Vector2 local) => MathF.Abs(local.X) <= Size.X / 2 && MathF.Abs(local.Y) <= Size.Y / 2;

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible) return;
        painter.Canvas.Save();
        painter.Enter(Local * parent);
        painter.Canvas.ClipRect(SKRect.Create(-Size.X / 2, -Size.Y / 2, Size.X, Size.Y), antialias: true);
        base.DrawAll(painter, parent, opacity);
        painter.Canvas.Restore();
    }
}
