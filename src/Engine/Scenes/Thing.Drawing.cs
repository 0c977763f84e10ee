namespace Pipkin.Engine;

// The order in which a thing, its children and what is carried are drawn.
public partial class Thing
{
    /// <summary>The pictures that it needs first, with their widths.</summary>
    internal virtual IEnumerable<(Picture Picture, float Width)> Looks => [];

    protected virtual void Draw(Painter painter, in Matrix3x2 world, float opacity) { }

    /// <summary>The thing with all that is on it. A mask puts something round it.</summary>
    internal virtual void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible || order > painter.Highest || (opacity *= Opacity) <= 0) return;
        var world = Local * parent;
        var i = 0;
        for (; i < children.Count && children[i].order < 0; i++) DrawChild(children[i], painter, world, opacity);
        Draw(painter, world, opacity);
        for (; i < children.Count; i++) DrawChild(children[i], painter, world, opacity);
    }

    static void DrawChild(Thing child, Painter painter, in Matrix3x2 world, float opacity)
    {
        if (!child.IsOnTop) child.DrawAll(painter, world, opacity);
    }

    private protected void DrawOnTop(Painter painter, float opacity)
    {
        if (!IsVisible) return;
        if (IsOnTop) DrawAll(painter, Parent!.World, opacity);
        for (var i = 0; i < children.Count; i++) children[i].DrawOnTop(painter, opacity * Opacity);
    }
}
