namespace Pipkin.Engine;

public enum Gesture { Press, Drop, Hold, Rub, Trace }

/// <summary>What is asked of the child, before it is offered.</summary>
public sealed record Request(Gesture Gesture, IEnumerable<Thing> Things, IEnumerable<Thing> Targets)
{
    public Thing? GoodMove { get; init; }
    /// <summary>What is dropped stays in the hand until the child lets go: its very place matters.</summary>
    public bool IsLaid { get; init; }
    /// <summary>Which way it is pulled back, if it has no target.</summary>
    public Vector2 Pull { get; init; }
    /// <summary>On which of its targets it is dropped makes a difference.</summary>
    public bool AsksWhere { get; init; }
    /// <summary>A finger that comes from beside it presses it, too.</summary>
    public bool IsPlayed { get; init; }
    /// <summary>Stands for a touch: a finger means it once, however long it stays.</summary>
    public bool IsTouch { get; init; }
    /// <summary>Seconds to hold, units to rub, or points to follow.</summary>
    public float Amount { get; init; }
    /// <summary>How far the finger goes round while it holds or rubs: it stirs, or turns something.</summary>
    public Vector2 Round { get; init; }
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
sealed record Terms(bool IsStanding = false, Direction Way = Direction.On, Sound? Words = null, bool IsQuiet = false, bool IsShownAtOnce = false, Func<bool>? IsShownFirst = null)
{
    /// <summary>One of several: what it leaves open is as for all of them.</summary>
    public Terms PartOf(Terms whole) => new(IsStanding || whole.IsStanding, Way == Direction.On ? whole.Way : Way, Words ?? whole.Words,
        IsQuiet || whole.IsQuiet, IsShownAtOnce || whole.IsShownAtOnce, IsShownFirst ?? whole.IsShownFirst);
}

/// <summary>An open invitation, as pointer, hint hand and children see it.</summary>
public sealed class Offer
{
    const int Taps = 4, Tugs = 2;                    // do what should be held or rubbed, or pulled back
    const float Play = 3;                            // seconds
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
    public bool IsLaid => request.IsLaid;
    internal bool AsksWhere => request.AsksWhere;
    internal Vector2 Round => request.Round;
    internal Vector2 Pull => request.Pull;
    internal bool IsPlayed => request.IsPlayed;
    public bool IsStanding => terms.IsStanding;
    /// <summary>False for what takes something back or leaves: neither hint hand nor machine child does that.</summary>
    public bool IsForward => terms.Way == Direction.On;
    public bool Leaves => terms.Way == Direction.Out;
    public Sound? Words => terms.Words;
    /// <summary>Neither wags nor speaks when it opens.</summary>
    public bool IsQuiet => terms.IsQuiet || terms is { IsStanding: true, Words: null };
    /// <summary>The hint hand doesn't wait until the child hesitates.</summary>
    public bool IsShownAtOnce => terms.IsShownAtOnce || (Gesture == Gesture.Hold || Pull != default) && !IsQuiet;      // nobody guesses that something is to be held or pulled
    /// <summary>The hint hand shows it before what the script waits for.</summary>
    internal bool IsShownFirst => terms.IsShownFirst?.Invoke() == true;
    public bool IsOpen { get; private set; } = true;
    public Thing? Item { get; private set; }
    public Thing? Target { get; private set; }

    public bool Has(Thing thing) => IsOpen && !thing.IsGone && request.Things.Contains(thing);

    /// <summary>Whether this takes more than a press.</summary>
    internal bool IsHeld(Thing thing) => Gesture != Gesture.Press && Has(thing);

    /// <summary>Whether the thing follows the finger while this is done with it.</summary>
    internal bool IsCarried(Thing thing) =>
        IsHeld(thing) && (Gesture == Gesture.Drop || request.Targets.Any() && !request.Targets.Contains(thing));

    internal void Take(Thing item, Thing? target = null)
    {
        if (!IsOpen) return;
        (Item, Target) = (item, target);
        if (Gesture == Gesture.Drop) target?.Receive(item);
        Close();
        Stage.Scene.Loop?.Hints?.Wait(IsStanding ? Play : 0);         // it knows what it wants, and whoever plays isn't sent on
        Stage.Scene.Answered(this);
    }

    internal void Close()
    {
        Pause();
        IsOpen = false;
        Stage.Scene.Offers.Remove(this);
    }

    /// <summary>The hand has moved the item some way, or held it for some seconds.</summary>
    internal void Do(Thing item, Hand hand, float way, float seconds)
    {
        if (Gesture == Gesture.Hold && !(request.IsTouch && hand.HasMeant)) Work(item, hand, seconds);
        if (request.IsTouch && !IsOpen) hand.HasMeant = true;
        if (Gesture == Gesture.Rub) Work(item, hand, way);
        if (Gesture == Gesture.Trace && way > 0) Follow(item, hand);
    }

    /// <summary>Who only taps gets there, too. True if nothing is left but to give it.</summary>
    internal bool Tap(Thing item, Hand hand)
    {
        if (Pull != default) return ++done >= Tugs;
        var target = request.Targets.FirstOrDefault(hand.IsOn);
        if (Gesture != Gesture.Drop && !request.IsTouch && (target is not null || !request.Targets.Any())) Add(item, target, request.Amount / Taps);
        return false;
    }

    internal void Pause()
    {
        if (isDoing) Tell(request.Doing, isDoing = false);
    }

    /// <summary>The next place on the line, in the scene; none for other gestures.</summary>
    public Vector2? NextPlace => Gesture == Gesture.Trace && IsOpen ? request.Targets.First().ToScene(request.Line[(int)done]) : null;

    /// <summary>On what is left of the line, from its next place (0) to its end (1).</summary>
    internal Vector2 PlaceAhead(float part)
    {
        var (line, last) = (request.Line, request.Line.Length - 1);
        var way = float.Lerp(MathF.Min(done, last), last, part);
        return request.Targets.First().ToScene(Vector2.Lerp(line[(int)way], line[Math.Min((int)way + 1, last)], way % 1));
    }

    void Work(Thing item, Hand hand, float amount)
    {
        var target = request.Targets.FirstOrDefault(hand.IsOn);
        if (target is null && request.Targets.Any()) Pause();
        else if (amount > 0) Add(item, target, amount);
    }

    void Follow(Thing item, Hand hand)
    {
        while (NextPlace is { } place && hand.IsNear(place)) Add(item, request.Targets.First(), 1);
    }

    void Add(Thing item, Thing? target, float amount)
    {
        if (!isDoing) Tell(request.Doing, isDoing = true);
        done += amount;
        Tell(request.Filling, Math.Min(1, done / request.Amount));
        if (done >= request.Amount) Take(item, target);
    }

    void Tell<T>(Action<T>? hearer, T news)
    {
        if (hearer is not null) Stage.Run(hearer, news);
    }

    public override string ToString() =>
        $"{Gesture} {string.Join('|', request.Things)}{(request.Targets.Any() ? $" on {string.Join('|', request.Targets)}" : "")}";
}
