namespace Pipkin.Engine;

/// <summary>What moves by itself under the finger: a scrolling panel, a slider.</summary>
public interface IGrip
{
    void Grab(Vector2 place);
    void Drag(Vector2 place);
    void LetGo();
}

/// <summary>Mouse or first finger, and the thing that it carries.</summary>
public sealed class Pointer(Loop loop)
{
    /// <summary>How far beside a thing a finger still means it.</summary>
    public const float Finger = 30;
    const float Tap = 14, Notch = 240;
    readonly Clock flights = new();                  // runs on beneath a popup
    readonly List<Thing> underneath = [];            // targets on which the thing lay when it was taken up
    Vector2 start, offset;
    IGrip? grip;
    Thing? pressed;                                  // on a panel, a press counts when the finger comes up without having moved it

    public Vector2 Place { get; private set; }
    public bool IsDown { get; private set; }
    public Thing? Hand { get; private set; }
    Scene? Scene => loop.Top;

    public void Press(Vector2 point)
    {
        LetGo();
        (Place, start, IsDown) = (point, point, true);
        var touched = Scene?.TopmostAt(point);
        var thing = Invited(touched) ?? Nearby(touched, point);
        grip = GripOf(thing ?? touched);
        if (grip is not null)
        {
            pressed = grip is ScrollPanel { Rushes: true } ? null : thing ?? touched;
            grip.Grab(point);
            if (pressed is { } felt) Scene?.Felt(felt);
        }
        else if (thing is null) Scene?.Touched(touched, point);
        else Begin(thing);
        loop.Settle();
    }

    public void Move(Vector2 point)
    {
        var way = Vector2.Distance(point, Place);
        Place = point;
        if (grip is not null && Vector2.Distance(point, start) >= Tap) pressed = null;
        if (pressed is null) grip?.Drag(point);
        if (Hand is { } item)
        {
            Carry(item);
            Find(item, Gesture.Rub)?.Do(item, point, way);
            Find(item, Gesture.Trace)?.Follow(item, point);
            Drop(item);
        }
        loop.Settle();
    }

    public void Release()
    {
        if (Hand is { } item && Vector2.Distance(Place, start) < Tap) Find(item, Gesture.Press)?.Take(item);
        if (pressed is { } thing)
        {
            if (Invited(thing) is { } invited) Begin(invited);
            else Scene?.Touched(thing, Place);
        }
        LetGo();
        loop.Settle();
    }

    /// <summary>The wheel pulls the panel beneath it.</summary>
    public void Scroll(Vector2 point, float amount) => (GripOf(Scene?.TopmostAt(point)) as ScrollPanel)?.Push(-amount * Notch);

    internal void LetGo()
    {
        IsDown = false;
        grip?.LetGo();
        (grip, pressed) = (null, null);
        if (Hand is not { } item) return;
        Hand = null;
        foreach (var offer in item.Scene.Offers) if (offer.Has(item)) offer.Pause();
        if (item.IsOnTop && !item.IsMoving) item.FlyHome(0.3f, flights);
    }

    internal void Advance(float seconds)
    {
        flights.Advance(seconds);
        if (Hand is not { } item) return;
        Carry(item);
        Find(item, Gesture.Hold)?.Do(item, Place, seconds);
    }

    internal void KeepOnlyWhatIsOffered() { if (Hand is { } item && (item.IsMoving || Invited(item) != item)) LetGo(); }

    void Begin(Thing thing)
    {
        if (Find(thing, null, carried: true) is null && Find(thing, Gesture.Hold) is null && Find(thing, Gesture.Trace) is null)
        {
            Find(thing, Gesture.Press)!.Take(thing);
            return;
        }
        (Hand, offset) = (thing, thing.Place - Place);
        if (Find(thing, null, carried: true) is not null) TakeUp(thing);
        Scene!.TakenUp(thing);
    }

    void TakeUp(Thing item)
    {
        item.Home = (item.Parent!, item.Rest);
        item.Motions[(int)Trait.Position]?.Stop();
        item.IsOnTop = true;
        underneath.Clear();
        foreach (var offer in Scene!.Offers)
            if (offer.Gesture == Gesture.Drop && offer.Has(item))
                underneath.AddRange(offer.Targets.Where(target => target.Covers(item.Place, Finger) || target.Covers(Place, Finger)));
    }

    void Carry(Thing item)
    {
        if (!item.IsMoving && Find(item, null, carried: true) is not null) item.Position = item.Parent!.ToLocal(Place + offset);
    }

    void Drop(Thing item)
    {
        for (var i = underneath.Count - 1; i >= 0; i--)
            if (!underneath[i].Covers(item.Place, Finger) && !underneath[i].Covers(Place, Finger)) underneath.RemoveAt(i);
        foreach (var offer in Scene!.Offers)
            if (offer.Gesture == Gesture.Drop && offer.Has(item) && offer.TargetUnder(item, Place) is { } target && !underneath.Contains(target))
            {
                Hand = null;
                offer.Take(item, target);
                return;
            }
    }

    // What is not offered passes the press to its nearest parent that is.
    Thing? Invited(Thing? thing)
    {
        while (thing is not null && Find(thing) is null) thing = thing.Parent;
        return thing;
    }

    // Small fingers miss small things: beside them, on mere background, is near enough.
    Thing? Nearby(Thing? touched, Vector2 point)
    {
        if (Scene is null || touched is { IsFixed: false }) return null;
        foreach (var offer in Scene.Offers)
            foreach (var thing in offer.Things)
                if (thing.Covers(point, Finger)) return thing;
        return null;
    }

    static IGrip? GripOf(Thing? thing)
    {
        while (thing is not null and not IGrip) thing = thing.Parent;
        return thing as IGrip;
    }

    Offer? Find(Thing thing, Gesture? gesture = null, bool carried = false)
    {
        foreach (var offer in Scene!.Offers)
            if ((gesture is null || offer.Gesture == gesture) && offer.Has(thing) && (!carried || offer.IsCarried(thing))) return offer;
        return null;
    }
}
