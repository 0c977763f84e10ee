namespace Pipkin.Engine;

// How the child takes a thing, and what becomes of it then.
public partial class Thing
{
    /// <summary>However it is taken up, its middle comes to the finger: a brush paints where the child points.</summary>
    public bool WorksAtFinger { get; init; }
    /// <summary>What of it comes there instead of its middle: the bristles of a long brush.</summary>
    public Vector2 WorkingEnd { get; init; }
    /// <summary>How much it lags behind the finger that carries it: 1 has to be dragged.</summary>
    public float Heaviness { get; set; }
    /// <summary>Where something is put into it, if not in its middle: the hint leads there.</summary>
    public Vector2 Opening { get; set; }
    /// <summary>What is put into it is held above it, and not before it.</summary>
    protected internal virtual bool IsHollow => false;
    /// <summary>Looks at once as it does in a hand, or again as it lies: for the hint that shows what to do with it.</summary>
    protected internal virtual void Pose(bool isHeld) { }
    /// <summary>Looks as if it could be taken: it follows the finger even when nothing asks for it.</summary>
    public bool IsLoose { get; set; }

    /// <summary>What a script moves or puts somewhere is no longer the child's.</summary>
    internal void LeaveHand() => Scene.Loop?.Pointer.Lose(this);       // before its scene opens there is no hand

    /// <summary>Where the child took it from, until it is back there.</summary>
    public (Thing Parent, Vector2 Position)? Home { get; set; }

    /// <summary>It has left the hand, and doesn't go home again.</summary>
    public void StayHere() => (Home, IsOnTop) = (null, false);

    readonly List<Thing> visitors = [];
    /// <summary>What the child has brought to it. As long as that is neither home again nor here to stay, a script is busy with both.</summary>
    public IReadOnlyList<Thing> Visitors
    {
        get
        {
            for (var i = visitors.Count - 1; i >= 0; i--)
                if (visitors[i] is { Home: null } or { IsShown: false } || visitors[i].IsPartOf(this)) visitors.RemoveAt(i);
            return visitors;
        }
    }

    public void Receive(Thing visitor)
    {
        if (!visitors.Contains(visitor)) visitors.Add(visitor);
    }

    /// <summary>Loose, and no script has anything to do with it: what the child has given away is busy until it is home again.</summary>
    internal bool IsFree => IsLoose && IsShown && Scene.OfferOf(this) is null && Visitors.Count == 0
        && (IsMoving ? IsFlyingHome : Home is null || Home == (Parent!, Position) || Scene.Loop.Pointer.IsAway(this));

    /// <summary>On its way back to where the child took it from.</summary>
    public bool IsFlyingHome => Way is Flight;

    /// <summary>Back to where the child took it from.</summary>
    public Motion GoHome(float seconds = 0.4f) => FlyHome(seconds, Scene.Clock);

    internal Motion FlyHome(float seconds, Clock clock)
    {
        var (parent, position) = Home ?? (Parent!, Rest);
        PutOn(parent);
        var flight = new Flight(this, position, seconds, clock);
        IsOnTop = true;
        return flight;
    }
}
