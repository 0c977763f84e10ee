namespace Pipkin.Engine;

/// <summary>What moves by itself under the finger: a scrolling panel, a slider.</summary>
public interface IGrip
{
    void Grab(Vector2 place);
    void Drag(Vector2 place);
    void LetGo();
}

/// <summary>Mouse or first finger, and what becomes of its presses.</summary>
public sealed class Pointer
{
    /// <summary>How far beside a thing a finger still means it.</summary>
    public const float Finger = 30;
    const float Tap = 14, Pull = 100, Notch = 240, Eager = 0.6f, Key = 40;
    readonly Loop loop;
    readonly Hand hand;
    Vector2 start, offset;                           // offset: from the finger to the middle of what it pressed
    IGrip? grip;
    Thing? tapped, again;                            // what was asked for, and what was tapped next, before anything else was
    float patience;
    Thing? reached;                                  // the finger is still on it, though it couldn't be taken
    Thing? worked;                                   // the finger has held or rubbed it, and is still down
    Thing? lastKey;                                  // that the finger was on
    bool hasHeld;                                    // since it came down: who sets a thing down on keys doesn't play them
    bool isDone;                                     // it has worked, and is no tap any more
    Thing? pressed;                                  // on a panel, where it isn't clear yet what the finger means

    internal Pointer(Loop loop) => (this.loop, hand) = (loop, new(this));

    public Vector2 Place { get; private set; }
    public bool IsDown { get; private set; }
    /// <summary>The finger has hardly moved since it came down.</summary>
    public bool IsTap { get; private set; }
    /// <summary>Where the finger has come to that pulls or leads something. None while it only taps.</summary>
    public Vector2? Leads => IsDown && !IsTap ? Place : null;
    /// <summary>What the child holds or carries.</summary>
    public Thing? Held => hand.Item;
    internal Scene? Scene => loop.Top;

    /// <summary>Wherever it is. A finger that is still down has to be lifted first.</summary>
    public Moment NextTouch()
    {
        var wasUp = false;
        return Script.Until(() => (wasUp |= !IsDown) && IsDown);
    }

    public void Press(Vector2 point)
    {
        LetGo();
        (Place, start, IsDown, IsTap) = (point, point, true, true);
        var touched = Scene?.TopmostAt(point);
        var thing = Invited(touched) ?? PartOf(touched, point) ?? hand.ToolLeftOn(touched) ?? Nearby(touched, point) ?? Loose(touched) ?? touched;
        var way = thing is null ? default : thing.Place - point;
        offset = thing is null ? default : Offset(thing, point);
        grip = GripOf(thing);
        if (grip is ScrollPanel { Rushes: true }) thing = null;
        grip?.Grab(point);
        if (thing is not null && IsHeldAtOnce(thing)) hand.Take(thing, offset, way - offset);
        else if (grip is null) Touch(reached = lastKey = thing);
        else
        {
            pressed = thing;
            if (thing is not null) Scene?.Felt(thing);
        }
        loop.Settle();
    }

    public void Move(Vector2 point)
    {
        var way = Vector2.Distance(point, Place);
        hasHeld |= Held is not null;
        if (IsDown && grip is null && !hasHeld) PlayTo(point);
        hand.Pull(point - Place);
        Place = point;
        IsTap &= Vector2.Distance(point, start) < Tap;
        if (!IsTap) grip?.Drag(point);
        if (pressed is { } thing && grip is ScrollPanel panel) PullOut(thing, panel);
        hand.Move(way);
        loop.Settle();
    }

    public void Release()
    {
        if (IsTap && !isDone && Held is { } item)
        {
            if (item.Scene.OfferOf(item, Gesture.Press) is { } offer) Answer(offer, item);
            else hand.Tap();
            if (hand.WantsMore) ShowHow(item);
        }
        if (IsTap && pressed is { } thing) Touch(Invited(thing) ?? thing);
        if (!IsTap) hand.Arrive();
        var toy = hand.IsPlaying ? Held : null;
        var stays = hand.LeaveEarly(IsTap);
        LetGo();
        if (toy is not null && IsTap) Tickle(toy);
        else if (toy is not null && !stays) Refuse(toy);
        loop.Settle();
    }

    /// <summary>One tap won't do here.</summary>
    void ShowHow(Thing item)
    {
        Scene?.Touched(item, Place);
        loop.Hints?.Hurry(isAtOnce: true);
    }

    internal void Refuse(Thing toy)
    {
        toy.Scene.Refused(toy);
        loop.Hints?.Hurry();
    }

    /// <summary>The wheel pulls the panel beneath it.</summary>
    public void Scroll(Vector2 point, float amount) => (GripOf(Scene?.TopmostAt(point)) as ScrollPanel)?.Push(-amount * Notch);

    /// <summary>Ends what the finger does without a tap: what it carries flies home.</summary>
    public void LetGo()
    {
        IsDown = hasHeld = isDone = false;
        grip?.LetGo();
        (grip, pressed, reached, worked) = (null, null, null, null);
        hand.LetGo();
    }

    // However fast the finger runs, it leaves no key out.
    void PlayTo(Vector2 point)
    {
        var (from, steps) = (Place, 1 + (int)(Vector2.Distance(point, Place) / Key));
        for (var i = 1; i <= steps; i++)
        {
            Place = Vector2.Lerp(from, point, (float)i / steps);
            if (Invited(Scene?.TopmostAt(Place)) is not { } thing || thing == lastKey) continue;
            lastKey = thing;
            if (thing.Scene.OfferOf(thing, Gesture.Press) is not { IsPlayed: true } offer) continue;
            Answer(offer, thing);
            loop.Settle();
        }
    }

    internal void Advance(float seconds)
    {
        hand.Advance(seconds);
        TapAgain(seconds);
        TakeWhatIsReady();
    }

    static Vector2 Offset(Thing thing, Vector2 finger) =>
        thing.Place - (!thing.WorksAtFinger && thing.Covers(finger, Finger) ? finger : thing.ToScene(thing.WorkingEnd));

    internal void Lose(Thing thing) => hand.Lose(thing);

    /// <summary>Who stays there means the next piece of the same work, too.</summary>
    internal void WorkIsOver(Thing thing) => worked = thing;
    /// <summary>What the finger has done by staying down isn't done once more when it comes up.</summary>
    internal void HasDone() => isDone = true;

    internal void KeepOnlyWhatIsFree() => hand.KeepOnlyWhatIsFree();
    internal bool IsAway(Thing thing) => hand.IsAway(thing);

    // On a panel, a thing that can be carried waits until it is pulled out.
    bool IsHeldAtOnce(Thing thing) =>
        thing.Scene.Offers.Exists(offer => offer.IsHeld(thing) && (grip is null || !offer.IsCarried(thing))) || grip is null && thing.IsFree;

    // Sideways the finger scrolls. Up, down or out of the panel it takes along what can be carried.
    void PullOut(Thing thing, ScrollPanel panel)
    {
        if (MathF.Abs(Place.Y - start.Y) < Pull && panel.Covers(Place)) return;
        if (!thing.IsFree && !thing.Scene.Offers.Exists(offer => offer.IsCarried(thing))) return;
        panel.LetGo();
        (grip, pressed) = (null, null);
        hand.Take(thing, offset);
    }

    void Touch(Thing? thing)
    {
        if (thing?.Scene.OfferOf(thing, Gesture.Press) is { } offer) Answer(offer, thing);
        else Tickle(thing);
    }

    void Answer(Offer offer, Thing thing)
    {
        (tapped, again, reached) = (thing, null, null);      // one touch does one thing, whatever comes next
        offer.Take(thing);
    }

    /// <summary>Nothing waits for this press, or not yet.</summary>
    void Tickle(Thing? thing)
    {
        Scene?.Touched(thing, Place);
        (again, patience) = (thing, Eager);
    }

    // A spoon that is still dipping comes into the hand that waits for it.
    void TakeWhatIsReady()
    {
        if (Held is not null || (reached ?? worked) is not { } touched || touched.Scene != Scene || Invited(touched) is not { } thing || !IsHeldAtOnce(thing)) return;
        if (reached is null && !IsWork(thing)) return;
        (reached, worked) = (null, null);
        var way = thing.Place - Place;
        offset = Offset(thing, Place);
        hand.Take(thing, offset, way - offset);
    }

    static bool IsWork(Thing thing) => thing.Scene.OfferOf(thing, Gesture.Hold) is not null || thing.Scene.OfferOf(thing, Gesture.Rub) is not null;

    // Who cuts or folds as fast as it can needn't wait for the knife: the next tap on the same thing counts as soon as it may.
    void TapAgain(float seconds)
    {
        if (again is null) return;
        if ((patience -= seconds) < 0 || again.Scene != Scene) again = null;
        else if (Invited(again) is { } thing && thing.Scene.OfferOf(thing, Gesture.Press) is { IsForward: true } offer && tapped is not null && offer.Has(tapped))
            Answer(offer, thing);
    }

    // What is not offered passes the press to its nearest parent that is.
    static Thing? Invited(Thing? thing) => thing?.Holders.FirstOrDefault(static thing => thing.Scene.OfferOf(thing) is not null);

    // Holding the holder holds the thing: a butter dish gives its pat.
    static Thing? PartOf(Thing? holder, Vector2 point)
    {
        for (; holder is { IsFixed: false, Parent: not null }; holder = holder.Parent)
        {
            var parts = from offer in holder.Scene.Offers
                        where offer.IsForward
                        from thing in offer.Things
                        where offer.IsHeld(thing) && thing.IsShown && thing.IsPartOf(holder)
                        select thing;
            if (parts.MinBy(part => Vector2.Distance(part.Place, point)) is { } nearest) return nearest;
        }
        return null;
    }

    static Thing? Loose(Thing? thing) => thing?.Holders.FirstOrDefault(static thing => thing.IsFree);

    // Small fingers miss small things: beside them, on mere background, is near enough. The nearest is meant.
    Thing? Nearby(Thing? touched, Vector2 point)
    {
        if (Scene is null || touched is { IsFixed: false }) return null;
        for (var margin = Finger / 3; margin <= Finger; margin += Finger / 3)
            foreach (var offer in Scene.Offers)
                foreach (var thing in offer.Things)
                    if (thing.Covers(point, margin)) return thing;
        return null;
    }

    static IGrip? GripOf(Thing? thing) => thing?.Holders.OfType<IGrip>().FirstOrDefault();
}
