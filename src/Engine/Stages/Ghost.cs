using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A thing with all that is on it, seen once more in another place, and seen through. What is wide is seen smaller: two large ones on each other are a muddle.</summary>
sealed class Ghost(Thing parent, Thing original) : Thing(parent)
{
    const float Large = 200;
    static readonly SKPaint veil = new() { Color = SKColors.White.WithAlpha(153) };

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        painter.Canvas.SaveLayer(veil);
        original.Pose(isHeld: true);
        var size = MathF.Min(1, Large / MathF.Max(1, original.Extent.X * original.ScaleInScene.X));
        original.DrawAll(painter, original.Parent!.World * Matrix3x2.CreateTranslation(-original.Place) * Matrix3x2.CreateScale(size) * Matrix3x2.CreateTranslation(Place),
            opacity);
        original.Pose(isHeld: false);
        painter.Canvas.Restore();
    }
}
