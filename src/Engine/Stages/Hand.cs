namespace Pipkin.Engine;

/// <summary>What the finger holds. Some things stay where they are, others follow it until a target takes them or they are let go.</summary>
sealed partial class Hand(Pointer pointer)
{
    readonly Clock flights = new();                  // runs on beneath a popup
    Vector2 offset, lag;                             // lag: what is still missing on its way to the finger
    Offer? asked;                                    // the latest that wants it dropped somewhere
    Thing? given;                                    // what the finger brought to its target and hasn't been lifted since
    float slant, taken;                              // how it lay when it was taken, and when that was
    bool isCarrying, wasWanted;

    public Thing? Item { get; private set; }
    /// <summary>The finger has stayed for as long as stands for a touch, and is still down.</summary>
    public bool HasMeant { get; set; }

    /// <summary>Whether it follows the finger though nothing has asked for it.</summary>
    public bool IsPlaying => isCarrying && !wasWanted;

    /// <param name="offset">From the finger to its middle.</param>
    public void Take(Thing item, Vector2 offset, Vector2 lag = default)
    {
        (Item, this.offset, this.lag, slant, taken) = (item, offset, lag, item.Slant, now);
        (asked, given, wasWanted) = (item.Scene.OfferOf(item, Gesture.Drop), null, false);
        Carry();
        item.Scene.TakenUp(item);
    }

    public void Move(float way)
    {
        Carry();
        Work(way, 0);
        Drop();
    }

    /// <summary>What is heavy comes after the finger.</summary>
    public void Pull(Vector2 way) => lag -= (Item?.Heaviness ?? 0) * way;

    /// <summary>Where it takes more than a tap, that is some of it. Else it stands for bringing the thing.</summary>
    public void Tap()
    {
        const float brief = 0.4f;
        for (var i = 0; Item is { } item && now < taken + brief && i < item.Scene.Offers.Count; i++)
        {
            var offer = item.Scene.Offers[i];
            if (!offer.IsHeld(item)) continue;
            if (offer.Tap(item, this)) Give(offer, null);
            if (!offer.IsOpen) return;
        }
        GiveAtOnce();
    }

    public void Advance(float seconds)
    {
        flights.Advance(seconds);
        Remember(seconds);
        lag *= MathF.Exp(-15 / (1 + 2 * (Item?.Heaviness ?? 0)) * seconds);
        TakeAgain();
        Carry();
        Work(0, seconds);
        if (Item is not { } item || item.Scene.OfferOf(item, Gesture.Drop) is var offer && offer == asked) return;
        asked = offer;
        Drop();                                      // it may be there already
    }

    /// <summary>What was carried flies home, unless it lies where there is more to rub.</summary>
    public void LetGo()
    {
        var (item, wasCarried) = (Item, isCarrying);
        var ground = wasCarried ? WorkUnder(item!) : null;
        Empty();
        HasMeant = false;
        given = null;
        if (ground is not null) early.Add(new(item!, ground, now));
        else if (wasCarried) item!.FlyHome(0.3f, flights);
    }

    /// <summary>A script moves it or puts it somewhere: it takes a new press to have it again.</summary>
    public void Lose(Thing thing)
    {
        if (TakeBack(thing)) (thing.IsOnTop, thing.Home) = (false, null);
        if (thing != Item) return;
        if (!isCarrying) pointer.WorkIsOver(thing);
        if (isCarrying) thing.IsOnTop = false;
        if (isCarrying && !wasWanted) thing.Home = null;      // it was at home, and the script takes it from there
        Empty();
    }

    /// <summary>What was only played with may stay in the hand, but not when a script is done with it. A finger that has stirred picks no bowl up.</summary>
    public void KeepOnlyWhatIsFree()
    {
        if (Item is not { } item || item.Scene.OfferOf(item) is not null) return;
        if (!isCarrying) { Empty(); pointer.WorkIsOver(item); }
        else if (!item.IsLoose || !item.IsShown || item.Visitors.Count > 0) pointer.LetGo();
    }

    /// <summary>Whether it is where the child has brought it, and not where it belongs.</summary>
    public bool IsAway(Thing thing) => isCarrying && thing == Item || IsLeft(thing);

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
        item.Position = item.Parent!.ToLocal(pointer.Place + Grip(item) + lag);
    }

    // What gets up in the hand turns round the finger that holds it.
    Vector2 Grip(Thing item) => Vector2.Transform(offset, Matrix3x2.CreateRotation(float.DegreesToRadians(item.Slant - slant)));

    bool FollowsFinger(Thing item)
    {
        foreach (var offer in item.Scene.Offers)
            if (offer.IsCarried(item)) return wasWanted = true;
        return isCarrying ? item.Scene.OfferOf(item) is null : item.IsFree;
    }

    void TakeUp(Thing item)
    {
        var lay = item.Rest == item.Position;
        Lift(item);
        isCarrying = true;
        NoteWhatLiesUnderneath(item, lay);
    }

    /// <summary>From now on it knows where it belongs.</summary>
    void Lift(Thing item)
    {
        var home = (item.Parent!, item.Rest);
        TakeBack(item);
        item.Way?.Stop();
        (item.Home, item.IsOnTop) = (home, true);
    }

    // A ladle that is needed twice stays in the hand.
    void TakeAgain()
    {
        if (given is not { IsMoving: false } item) return;
        foreach (var offer in item.Scene.Offers)
        {
            if (!offer.IsHeld(item) || offer.Targets.Except([item]).Any(IsOn)) continue;
            Take(item, Grip(item), item.Place - pointer.Place - Grip(item));
            return;
        }
    }

    void Work(float way, float seconds)
    {
        for (var i = 0; Item is { } item && i < item.Scene.Offers.Count; i++)
        {
            var offer = item.Scene.Offers[i];
            if (offer.Has(item)) offer.Do(item, this, way, seconds * item.Scene.Clock.Rate);
            else offer.Pause();
            if (offer.IsOpen) continue;
            pointer.HasDone();
            return;
        }
    }
}
