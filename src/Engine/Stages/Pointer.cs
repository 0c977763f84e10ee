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
    const float Tap = 14, Notch = 240;
    readonly Loop loop;
    readonly Hand hand;
    Vector2 start;
    IGrip? grip;
    Thing? pressed;                                  // on a panel, a press counts when the finger comes up without having moved it

    internal Pointer(Loop loop) => (this.loop, hand) = (loop, new(this));

    public Vector2 Place { get; private set; }
    public bool IsDown { get; private set; }
    /// <summary>What the child holds or carries.</summary>
    public Thing? Hand => hand.Item;
    Scene? Scene => loop.Top;

    public void Press(Vector2 point)
    {
        LetGo();
        (Place, start, IsDown) = (point, point, true);
        var touched = Scene?.TopmostAt(point);
        var thing = Invited(touched) ?? Nearby(touched, point) ?? touched;
        if (thing is not null && thing.Scene.Offers.Exists(offer => offer.Gesture != Gesture.Press && offer.Has(thing))) hand.Take(thing);
        else if (GripOf(thing) is { } found)
        {
            pressed = found is ScrollPanel { Rushes: true } ? null : thing;
            grip = found;
            grip.Grab(point);
            if (pressed is { } felt) Scene?.Felt(felt);
        }
        else Touch(thing);
        loop.Settle();
    }

    public void Move(Vector2 point)
    {
        var way = Vector2.Distance(point, Place);
        Place = point;
        if (!IsTap) pressed = null;
        if (pressed is null) grip?.Drag(point);
        hand.Move(way);
        loop.Settle();
    }

    public void Release()
    {
        if (Hand is { } item && IsTap) item.Scene.OfferOf(item, Gesture.Press)?.Take(item);
        if (pressed is { } thing) Touch(Invited(thing) ?? thing);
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
        hand.LetGo();
    }

    internal void Advance(float seconds) => hand.Advance(seconds);
    internal void Lose(Thing thing) => hand.Lose(thing);

    internal void KeepOnlyWhatIsOffered()
    {
        if (Hand is { } item && item.Scene.OfferOf(item) is null) LetGo();
    }

    bool IsTap => Vector2.Distance(Place, start) < Tap;

    void Touch(Thing? thing)
    {
        if (thing?.Scene.OfferOf(thing, Gesture.Press) is { } offer) offer.Take(thing);
        else Scene?.Touched(thing, Place);
    }

    // What is not offered passes the press to its nearest parent that is.
    static Thing? Invited(Thing? thing)
    {
        while (thing is not null && thing.Scene.OfferOf(thing) is null) thing = thing.Parent;
        return thing;
    }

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

    static IGrip? GripOf(Thing? thing)
    {
        while (thing is not null and not IGrip) thing = thing.Parent;
        return thing as IGrip;
    }
}
