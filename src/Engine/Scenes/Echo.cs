namespace Pipkin.Engine;

/// <summary>All that lies on another thing, seen once more here.</summary>
public sealed class Echo(Thing parent, Thing original, float x = 0, float y = 0) : Thing(parent, x, y)
{
    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible || (opacity *= Opacity) <= 0) return;
        var world = Local * parent;
        for (var i = 0; i < original.Children.Count; i++) original.Children[i].DrawAll(painter, world, opacity);
    }
}
