namespace Pipkin.Engine;

// Where a thing is in the scene, and what lies under a point.
public partial class Thing
{
    // Wobbles, punches and shakes come on top of the place that scripts give, so that they never disturb it.
    internal Vector2 Shift;
    internal float Sway;
    internal Vector2 Stretch;

    internal Matrix3x2 Local => Matrix3x2.CreateScale(Scale * (Vector2.One + Stretch))
        * Matrix3x2.CreateRotation((Turn + Sway) * (MathF.PI / 180))
        * Matrix3x2.CreateTranslation(Position + Shift);

    internal Matrix3x2 World => Parent is null ? Local : Local * Parent.World;

    /// <summary>Where its middle is in the scene.</summary>
    public Vector2 Place => World.Translation;
    public float TurnInScene => Parent is null ? Turn : Turn + Parent.TurnInScene;
    public Vector2 ScaleInScene => Parent is null ? Scale : Scale * Parent.ScaleInScene;

    public Vector2 ToScene(Vector2 local) => Vector2.Transform(local, World);
    public Vector2 ToScene(float x, float y) => ToScene(new(x, y));

    public Vector2 ToLocal(Vector2 inScene) =>
        Matrix3x2.Invert(World, out var back) ? Vector2.Transform(inScene, back) : new(float.NaN);

    /// <summary>Whether its own picture is drawn at this place of its own space, or within the margin.</summary>
    protected virtual bool Shows(Vector2 local, float margin) => false;

    /// <summary>What keeps its children's presses inside it, as a scrolling panel does.</summary>
    protected virtual bool LetsThrough(Vector2 local) => true;

    /// <summary>Whether it or something on it is seen at this place of the scene, with a margin for a finger.</summary>
    public bool Covers(Vector2 point, float margin = 0) => IsShown && CoversAt(point, margin);

    bool CoversAt(Vector2 point, float margin)
    {
        if (!IsVisible || LetsPressesThrough) return false;
        var local = ToLocal(point);
        if (!LetsThrough(local)) return false;
        if (Shows(local, margin / MathF.Max(0.01f, MathF.Abs(ScaleInScene.X)))) return true;
        foreach (var child in children)
            if (!child.IsOnTop && child.CoversAt(point, margin)) return true;
        return false;
    }

    internal Thing? TopmostAt(Vector2 point, bool onTop)
    {
        if (!IsVisible || Opacity <= 0.02f || LetsPressesThrough) return null;
        if (IsOnTop && !onTop) return null;
        var local = ToLocal(point);
        if (!LetsThrough(local)) return null;
        for (var i = children.Count - 1; i >= 0 && children[i].order >= 0; i--)
            if (children[i].TopmostAt(point, false) is { } found) return found;
        if (Shows(local, 0)) return this;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].order < 0 && children[i].TopmostAt(point, false) is { } found) return found;
        return null;
    }
}
