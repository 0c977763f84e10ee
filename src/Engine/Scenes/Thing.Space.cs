namespace Pipkin.Engine;

// Where a thing is in the scene, and what lies under a point.
public partial class Thing
{
    // Wobbles, punches and shakes come on top of the place that scripts give, so that they never disturb it.
    internal Vector2 Shift;
    internal float Sway;
    internal Vector2 Stretch;

    /// <summary>By how many degrees it lies turned while nobody uses it. Scripts turn it as if it stood.</summary>
    public float Slant { get; set; }

    internal virtual Matrix3x2 Local => Matrix3x2.CreateScale(Scale * (Vector2.One + Stretch))
        * Matrix3x2.CreateRotation(float.DegreesToRadians(Turn + Slant + Sway))
        * Matrix3x2.CreateTranslation(Position + Shift);

    internal Matrix3x2 World => Parent is null ? Local : Local * Parent.World;

    /// <summary>Where its middle is in the scene.</summary>
    public Vector2 Place => World.Translation;
    public float TurnInScene => Parent is null ? Turn : Parent.TurnInScene + Parent.Handedness * Turn;
    public Vector2 ScaleInScene => Parent is null ? Scale : Scale * Parent.ScaleInScene;

    /// <summary>What is on a mirrored thing turns the other way.</summary>
    int Handedness => ScaleInScene.X * ScaleInScene.Y < 0 ? -1 : 1;

    public Vector2 ToScene(Vector2 local) => Vector2.Transform(local, World);
    public Vector2 ToScene(float x, float y) => ToScene(new(x, y));
    /// <summary>The same while it lies where it belongs: the child may be playing with it.</summary>
    public Vector2 ToSceneAtRest(Vector2 local) => ToScene(local) + Parent!.ToScene(Rest) - Place;

    /// <summary>While it has no size, as if it had grown already: what is laid on it then grows with it.</summary>
    public Vector2 ToLocal(Vector2 inScene)
    {
        if (Back(World) is { } back) return Vector2.Transform(inScene, back);
        var there = Parent?.ToLocal(inScene) ?? inScene;
        return Back(Local) is { } step ? Vector2.Transform(there, step) : there - Position;
    }

    /// <summary>Whether there is enough of it to tell places on it apart.</summary>
    bool HasSize => Back(World) is not null;

    static Matrix3x2? Back(Matrix3x2 way)
    {
        const float smallest = 1e-6f;                // a thousandth of its width and height
        return MathF.Abs(way.GetDeterminant()) > smallest && Matrix3x2.Invert(way, out var back) ? back : null;
    }

    /// <summary>Whether its own picture is drawn at this place of its own space, or within the margin.</summary>
    protected virtual bool Shows(Vector2 local, float margin) => false;

    /// <summary>What keeps its children's presses inside it, as a scrolling panel does.</summary>
    protected virtual bool LetsThrough(Vector2 local) => true;

    /// <summary>Whether it or something on it is seen at this place of the scene, with a margin for a finger.</summary>
    public bool Covers(Vector2 point, float margin = 0) => IsShown && IsLetThrough(point) && CoversAt(point, margin);

    /// <summary>A place on it, in the scene, as far as can be from what lies there already.</summary>
    /// <param name="within">The part of it that is wanted.</param>
    public Vector2 FreePlace(Random random, Thing? within = null)
    {
        const int tries = 40;
        const float inside = 0.75f;
        return Enumerable.Range(0, tries)
            .Select(_ => ToScene(inside * Extent * (2 * new Vector2(random.NextSingle(), random.NextSingle()) - Vector2.One)))
            .Where(place => (within ?? this).Covers(place))
            .DefaultIfEmpty((within ?? this).Place)
            .MaxBy(place => children.Where(static child => child.IsShown && child.Extent != default).Select(child => Vector2.Distance(ToScene(child.Rest), place))
                .DefaultIfEmpty().Min());
    }

    /// <summary>This place of the scene or, if it isn't that far inside the thing, the first one on the way to its middle.</summary>
    /// <param name="above">How far it is above the lower edge at least: a plate has a side, where nothing lies.</param>
    public Vector2 NearestPlace(Vector2 place, float inside = 0, float above = 0)
    {
        var way = place == Place ? default : inside * Vector2.Normalize(place - Place);
        for (var steps = 20; steps > 0 && !(Covers(place + way) && Covers(place - new Vector2(0, above))); steps--) place = Vector2.Lerp(place, Place, 1f / steps);
        return place;
    }

    /// <summary>Where a finger that points at it touches it: in its middle or, if there is a hole, in the nearest place beside that.</summary>
    internal Vector2 PlaceToTouch()
    {
        const int ways = 16;
        const float step = 30, farthest = 300, tip = 40, belly = 0.3f;
        var middle = Hull is var (low, high) && low.Y >= 0 ? ToScene((low.X + high.X) / 2, float.Lerp(low.Y, high.Y, belly)) : Place;      // it may stand on its place
        if (Covers(middle)) return middle;
        for (var far = step; far <= farthest; far += step)
            for (var way = 0; way < ways; way++)
                if (middle + far * Towards(way) is var place && Covers(place) && Enumerable.Range(0, ways).All(side => Covers(place + tip * Towards(side)))) return place;
        return middle;

        static Vector2 Towards(int way) => new(MathF.Sin(way * MathF.Tau / ways), -MathF.Cos(way * MathF.Tau / ways));      // first down, from where the hand comes
    }

    // What is drawn over everything else has left the panel or mask that it is on.
    bool IsLetThrough(Vector2 point) => IsOnTop || Parent is null || Parent.LetsThrough(Parent.ToLocal(point)) && Parent.IsLetThrough(point);

    bool CoversAt(Vector2 point, float margin)
    {
        if (!TakesPresses) return false;
        var local = ToLocal(point);
        if (!LetsThrough(local)) return false;
        if (Shows(local, margin / MathF.Max(0.01f, MathF.Abs(ScaleInScene.X)))) return true;
        foreach (var child in children)
            if (!child.IsOnTop && child.CoversAt(point, margin)) return true;
        return false;
    }

    /// <summary>What gets a press at this place of the scene, if it is the thing itself or something on it.</summary>
    private protected Thing? FindAt(Vector2 point)
    {
        if (!TakesPresses) return null;
        var local = ToLocal(point);
        if (!LetsThrough(local)) return null;
        var i = children.Count - 1;
        for (; i >= 0 && children[i].order >= 0; i--)
            if (FindOn(children[i], point) is { } found) return found;
        if (Shows(local, 0)) return this;
        for (; i >= 0; i--)
            if (FindOn(children[i], point) is { } found) return found;
        return null;
    }

    static Thing? FindOn(Thing child, Vector2 point) => child.IsOnTop ? null : child.FindAt(point);

    /// <summary>The same among what is drawn over everything else.</summary>
    private protected Thing? FindOnTopAt(Vector2 point)
    {
        if (!TakesPresses) return null;
        for (var i = children.Count - 1; i >= 0; i--)
            if (children[i].FindOnTopAt(point) is { } found) return found;
        return IsOnTop && FindAt(point) is { } seen && (!IsFlying || seen.IsAskedFor) ? seen : null;
    }

    // What a script lets fly covers nothing that the child wants to touch meanwhile.
    bool IsFlying => IsMoving && !IsFlyingHome;
    bool IsAskedFor => Scene.OfferOf(this) is not null || Parent is { IsAskedFor: true };

    bool TakesPresses => IsVisible && Opacity > 0.02f && !LetsPressesThrough && HasSize;
}
