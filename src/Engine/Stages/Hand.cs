namespace Pipkin.Engine;

/// <summary>What the finger holds. Some things stay where they are, others follow it until a target takes them or they are let go.</summary>
sealed class Hand(Pointer pointer)
{
    readonly Clock flights = new();                  // runs on beneath a popup
    readonly List<Thing> underneath = [];            // targets on which the item lay when it was taken up
    Vector2 offset;
    bool isCarrying;

    public Thing? Item { get; private set; }

    /// <param name="offset">From the finger to its middle.</param>
    public void Take(Thing item, Vector2 offset)
    {
        (Item, this.offset) = (item, offset);
        Carry();
        item.Scene.TakenUp(item);
    }

    public void Move(float way)
    {
        Carry();
        Work(way, 0);
        Drop();
    }

    public void Advance(float seconds)
    {
        flights.Advance(seconds);
        Carry();
        Work(0, seconds);
    }

    /// <summary>What was carried flies home.</summary>
    public void LetGo()
    {
        var (item, wasCarried) = (Item, isCarrying);
        Empty();
        if (wasCarried) item!.FlyHome(0.3f, flights);
    }

    /// <summary>A script moves it or puts it somewhere: it takes a new press to have it again.</summary>
    public void Lose(Thing thing)
    {
        if (thing != Item) return;
        if (isCarrying) thing.IsOnTop = false;
        Empty();
    }

    /// <summary>Whether the finger is on this, or the middle of what it carries.</summary>
    public bool IsOn(Thing target) => target.Covers(pointer.Place, Pointer.Finger) || isCarrying && target.Covers(Item!.Place, Pointer.Finger);

    public bool IsNear(Vector2 place)
    {
        const float near = 70;
        return Vector2.Distance(pointer.Place, place) < near || isCarrying && Vector2.Distance(Item!.Place, place) < near;
    }

    void Empty()
    {
        if (Item is not { } item) return;
        (Item, isCarrying) = (null, false);
        for (var i = 0; i < item.Scene.Offers.Count; i++) item.Scene.Offers[i].Pause();
    }

    void Carry()
    {
        if (Item is not { } item || !FollowsFinger(item)) return;
        if (!isCarrying) TakeUp(item);
        item.Position = item.Parent!.ToLocal(pointer.Place + offset);
    }

    static bool FollowsFinger(Thing item)
    {
        foreach (var offer in item.Scene.Offers)
            if (offer.IsCarried(item)) return true;
        return false;
    }

    void TakeUp(Thing item)
    {
        isCarrying = true;
        item.Home = (item.Parent!, item.Rest);
        item.Motions[(int)Trait.Position]?.Stop();
        item.IsOnTop = true;
        underneath.Clear();
        foreach (var offer in item.Scene.Offers)
            if (offer.Gesture == Gesture.Drop && offer.Has(item)) underneath.AddRange(offer.Targets.Where(IsOn));
    }

    void Work(float way, float seconds)
    {
        for (var i = 0; Item is { } item && i < item.Scene.Offers.Count; i++)
        {
            var offer = item.Scene.Offers[i];
            if (offer.Has(item)) offer.Do(item, this, way, seconds * item.Scene.Clock.Rate);
            else offer.Pause();
            if (!offer.IsOpen) return;
        }
    }

    void Drop()
    {
        if (Item is not { } item) return;
        for (var i = underneath.Count - 1; i >= 0; i--)
            if (!IsOn(underneath[i])) underneath.RemoveAt(i);
        foreach (var offer in item.Scene.Offers)
        {
            if (offer.Gesture != Gesture.Drop || !offer.Has(item)) continue;
            foreach (var target in offer.Targets)
            {
                if (target == item || underneath.Contains(target) || !IsOn(target)) continue;
                Empty();
                offer.Take(item, target);
                return;
            }
        }
    }
}
