using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Stands on its foot and bends to the side with all that is on it.</summary>
public abstract class Reed(Thing parent, float x = 0, float y = 0, int order = 0) : Thing(parent, x, y, order)
{
    const int Bands = 10;
    const float Far = 2000;                          // beyond all that is on it

    /// <summary>How far out of its place it is at this part of its height: 0 is its foot, 1 its top.</summary>
    protected abstract float Bend(float height);

    // Band by band, each as slanted as it must be to meet the next. What a lens on it shows lies nearer to the middle: those at the ends come first.
    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible || !Matrix3x2.Invert(Local, out var back)) return;
        var (foot, band) = (-Extent.Y, 2 * Extent.Y / Bands);
        for (var drawn = 0; drawn < Bands; drawn++)
        {
            var i = drawn % 2 == 0 ? drawn / 2 : Bands - 1 - drawn / 2;
            var (low, from, to) = (foot + i * band, Bend(i / (float)Bands), Bend((i + 1f) / Bands));
            var slant = (to - from) / band;
            painter.Canvas.Save();
            painter.Enter(Local * parent);
            painter.Canvas.ClipRect(new(-Far, i == Bands - 1 ? -Far : -low - band, Far, i == 0 ? Far : -low));
            base.DrawAll(painter, back * new Matrix3x2(1, 0, slant, 1, from - slant * low, 0) * Local * parent, opacity);
            painter.Canvas.Restore();
        }
    }
}
