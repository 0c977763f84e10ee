namespace Pipkin.Engine;

public enum Gesture { Press, Drop, Hold, Rub, Trace }

/// <summary>What is asked of the child, before it is offered.</summary>
public sealed record Request(Gesture Gesture, IEnumerable<Thing> Things, IEnumerable<Thing> Targets)
{
    public Thing? GoodMove { get; init; }
    /// <summary>Seconds to hold or units to rub.</summary>
    public float Amount { get; init; }
    /// <summary>The line to follow, in the target's own space.</summary>
    public Vector2[] Line { get; init; } = [];
    /// <summary>Hears how far it has come, from 0 to 1.</summary>
    public Action<float>? Filling { get; init; }
    /// <summary>Hears when the child begins and stops.</summary>
    public Action<bool>? Doing { get; init; }
}

/// <summary>Where an answer leads: on in the game, back a step, or out of it.</summary>
enum Direction { On, Back, Out }

/// <summary>How an invitation is offered.</summary>
sealed record Terms(bool IsStanding = false, Direction Way = Direction.On, Sound? Words = null, bool IsQuiet = false);

/// <summary>An open invitation, as pointer, hint hand and children see it.</summary>
public sealed class Offer
{
    readonly Request request;
    readonly Terms terms;
    float done;
    bool isDoing;

    internal Offer(Stage stage, Request request, Terms terms) => (Stage, this.request, this.terms) = (stage, request, terms);

    public Stage Stage { get; }
    public Gesture Gesture => request.Gesture;
    public IEnumerable<Thing> Things => request.Things;
    public IEnumerable<Thing> Targets => request.Targets;
    public Thing? GoodMove => request.GoodMove;
    public bool IsStanding => terms.IsStanding;
    /// <summary>False for what takes something back or leaves: neither hint hand nor machine child does that.</summary>
    public bool IsForward => terms.Way == Direction.On;
    public bool Leaves => terms.Way == Direction.Out;
    public Sound? Words => terms.Words;
    /// <summary>Neither wags nor speaks when it opens.</summary>
    public bool IsQuiet => terms.IsStanding || terms.IsQuiet;
    public bool IsOpen { get; private set; } = true;
    public Thing? Item { get; private set; }
    public Thing? Target { get; private set; }

    public bool Has(Thing thing) => IsOpen && request.Things.Contains(thing);

    /// <summary>Whether the thing follows the finger while this is done to it.</summary>
    internal bool IsCarried(Thing thing) => Gesture switch
    {
        Gesture.Press => false,
        Gesture.Hold => request.Targets.Any(),
        _ => !request.Targets.Contains(thing),
    };

    internal void Take(Thing item, Thing? target = null)
    {
        if (!IsOpen) return;
        (Item, Target) = (item, target);
        Close();
        Stage.Scene.Answered(this);
    }

    internal void Close()
    {
        Pause();
        IsOpen = false;
        Stage.Scene.Offers.Remove(this);
    }

    /// <summary>Adds seconds or units while the item is where it should be.</summary>
    internal void Do(Thing item, Vector2 finger, float amount)
    {
        if (request.Targets.Any() && TargetUnder(item, finger) is null) { Pause(); return; }
        if (!isDoing) { isDoing = true; request.Doing?.Invoke(true); }
        done += amount;
        request.Filling?.Invoke(Math.Min(1, done / request.Amount));
        if (done >= request.Amount) Take(item, TargetUnder(item, finger));
    }

    internal void Pause()
    {
        if (!isDoing) return;
        isDoing = false;
        request.Doing?.Invoke(false);
    }

    /// <summary>The next place on the line, in the scene; none for other gestures.</summary>
    public Vector2? NextPlace => Gesture == Gesture.Trace && IsOpen ? request.Targets.First().ToScene(request.Line[(int)done]) : null;

    internal void Follow(Thing item, Vector2 finger)
    {
        const float near = 70;
        while (NextPlace is { } place && (Vector2.Distance(item.Place, place) < near || Vector2.Distance(finger, place) < near))
        {
            if (!isDoing) { isDoing = true; request.Doing?.Invoke(true); }
            done++;
            request.Filling?.Invoke(done / request.Line.Length);
            if ((int)done == request.Line.Length) Take(item, request.Targets.First());
        }
    }

    internal Thing? TargetUnder(Thing item, Vector2 finger)
    {
        foreach (var target in request.Targets)
            if (target != item && (target.Covers(item.Place, Pointer.Finger) || target.Covers(finger, Pointer.Finger))) return target;
        return null;
    }

    public override string ToString() =>
        $"{Gesture} {string.Join('|', request.Things)}{(request.Targets.Any() ? $" on {string.Join('|', request.Targets)}" : "")}";
}
