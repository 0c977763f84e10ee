namespace Pipkin.Kit;

/// <summary>Lets a thing fly wherever the finger is, so that this runs along others with it, and home soon after.</summary>
/// <param name="beside">How far from the finger it stays.</param>
public sealed class Follower(Thing thing, Vector2 beside) : Thing(thing)
{
    const float Patience = 0.6f, Haste = 14;
    readonly Vector2 home = thing.Position;
    Vector2? last;                                   // where the mouse was
    float patience;

    /// <summary>Where it flies.</summary>
    public Vector2 Goal { get; private set; } = thing.Position;
    /// <summary>It comes with a mouse that isn't pressed, too, and waits where that was.</summary>
    public bool Stays { private get; init; }
    /// <summary>To the right.</summary>
    public float Furthest { private get; init; } = float.MaxValue;
    /// <summary>How deep something heavy pulls it down for a moment.</summary>
    public float Sag { get; set; }

    /// <summary>It hides nothing any more.</summary>
    public void GoHome() => Goal = home;

    protected override void Advance(float seconds)
    {
        var (thing, pointer) = (Parent!, Scene.Loop.Pointer);
        var isCalled = pointer.IsDown || Stays && pointer.Place != (last ?? pointer.Place);
        (last, patience) = (pointer.Place, isCalled ? Patience : patience - seconds);
        if (isCalled) Goal = Vector2.Min(thing.Parent!.ToLocal(pointer.Place) + beside, new(Furthest, float.MaxValue));
        else if (patience < 0 && !Stays) Goal = home;
        Sag *= MathF.Exp(-5 * seconds);
        var way = Goal - new Vector2(0, Sag) - thing.Position;
        thing.Position += way * Ease.Follow(Haste * seconds);
        thing.Turn = Math.Clamp(-0.05f * way.X, -18, 18);
        thing.IsOnTop = Vector2.Distance(thing.Position, home) > 15;
        thing.LetsPressesThrough = true;
    }
}
