using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A thing with all that is on it, seen once more in another place, and seen through.</summary>
sealed class Ghost(Thing parent, Thing original) : Thing(parent)
{
    static readonly SKPaint veil = new() { Color = SKColors.White.WithAlpha(210) };

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        painter.Canvas.SaveLayer(veil);
        original.Pose(isHeld: true);
        original.DrawAll(painter, original.Parent!.World * Matrix3x2.CreateTranslation(Place - original.Place), opacity);
        original.Pose(isHeld: false);
        painter.Canvas.Restore();
    }
}
