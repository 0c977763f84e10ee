using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Shows what is on it only where its shape is, or only where it isn't.</summary>
public abstract class Stencil(Thing parent, float x, float y, int order) : Thing(parent, x, y, order)
{
    static readonly SKPaint inside = new() { BlendMode = SKBlendMode.DstIn }, outside = new() { BlendMode = SKBlendMode.DstOut };

    public bool ShowsOutside { get; set; }

    /// <summary>False as long as nothing has been painted.</summary>
    protected virtual bool HasShape => true;
    /// <summary>Nothing of the shape lies further out, in its own space with y down.</summary>
    protected abstract SKRect Bounds { get; }
    /// <summary>What is there before anything is drawn on it: nothing.</summary>
    private protected virtual void OpenLayer(SKCanvas canvas) => canvas.SaveLayer();
    protected abstract void DrawShape(Painter painter, in Matrix3x2 world);
    /// <summary>What is painted over all that is on it, before its shape is cut.</summary>
    protected virtual void DrawOver(Painter painter, in Matrix3x2 world) { }
    /// <summary>All that is on it once more, in another place: shapes may depend on it.</summary>
    protected void DrawAgain(Painter painter, in Matrix3x2 world)
    {
        foreach (var child in Children) child.DrawAll(painter, world, 1);
    }

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!HasShape && ShowsOutside) base.DrawAll(painter, parent, opacity);
        if (!HasShape || !IsVisible) return;
        var world = Local * parent;
        painter.Canvas.Save();
        if (!ShowsOutside)
        {
            painter.Enter(world);                    // without a graphics card, layers as large as the window take longer than a frame has
            painter.Canvas.ClipRect(Bounds);
        }
        OpenLayer(painter.Canvas);
        base.DrawAll(painter, parent, opacity);
        DrawOver(painter, world);
        painter.Canvas.SaveLayer(ShowsOutside ? outside : inside);
        DrawShape(painter, world);
        painter.Canvas.Restore();
        painter.Canvas.Restore();
        painter.Canvas.Restore();
    }
}
