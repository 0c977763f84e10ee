namespace Pipkin.Engine;

// A quick child is ahead of the game. What it brings or taps while nothing is asked of it yet counts as soon as it is. And what is
// only half rubbed waits where it lies.
partial class Hand
{
    const float Patience = 3;

    /// <param name="Ground">What it was let go on, and where it stays. Nothing if it was only tapped.</param>
    /// <param name="IsCalled">A tap has called it there, and it may still be on its way.</param>
    readonly record struct Early(Thing Item, Thing? Ground, float Until, bool IsCalled = false);
    readonly List<Early> early = [];
    float now;

    /// <summary>What the finger brings to something before it is asked for stays there. True if it does.</summary>
    public bool LeaveEarly(bool isTap)
    {
        if (!IsPlaying || IsAsked(Item!.Scene)) return false;
        var ground = isTap ? null : GroundUnder(Item);
        if (!isTap && ground is null) return false;
        early.Add(new(Item, ground, now + Patience));
        if (!isTap) Empty();
        return !isTap;
    }

    void Remember(float seconds)
    {
        now += seconds;
        for (var i = early.Count - 1; i >= 0; i--)
        {
            var (item, ground, until, isCalled) = early[i];
            if (isCalled) item.Position = item.Parent!.ToLocal(Vector2.Lerp(item.Place, ground!.Place, Ease.Follow(12 * seconds)));
            if (ground is not null && IsWorkedOn(item, ground)) continue;
            if (item != Item && GoalOf(item, ground) is var (offer, target))
            {
                early.RemoveAt(i);
                if (ground is null) Lift(item);
                offer.Take(item, target);
                return;
            }
            if (now < until && item.Scene == pointer.Scene && !IsAsked(item.Scene)) continue;
            early.RemoveAt(i);
            if (ground is not null) SendHome(item);
        }
    }

    /// <summary>What it is to be rubbed on, if it is there.</summary>
    Thing? WorkUnder(Thing item)
    {
        foreach (var offer in item.Scene.Offers)
            if (offer.Gesture == Gesture.Rub && offer.Has(item))
                foreach (var target in offer.Targets) if (IsOn(target)) return target;
        return null;
    }

    static bool IsWorkedOn(Thing item, Thing on)
    {
        foreach (var offer in item.Scene.Offers)
            if (offer.Gesture is Gesture.Rub or Gesture.Hold && offer.Has(item) && offer.Targets.Contains(on)) return true;
        return false;
    }

    /// <summary>Who goes on rubbing beside the rolling pin, on the dough or its board, means the pin.</summary>
    public Thing? ToolLeftOn(Thing? touched)
    {
        if (touched is null or { IsFixed: true }) return null;
        foreach (var (tool, ground, _, _) in early)
            if (ground is not null && (ground.IsPartOf(touched) || touched.IsPartOf(ground)) && IsWorkedOn(tool, ground)) return tool;
        return null;
    }

    void SendHome(Thing item)
    {
        var isAsked = item.Scene.OfferOf(item) is not null;
        item.FlyHome(0.3f, flights);
        if (!isAsked && item.Scene == pointer.Scene) pointer.Refuse(item);
    }

    /// <summary>A script moves what was left, or the child takes it up again. True if it was.</summary>
    bool TakeBack(Thing item) => early.RemoveAll(left => left.Item == item && left.Ground is not null) > 0;

    bool IsLeft(Thing item) => early.Exists(left => left.Item == item && left.Ground is not null);

    static bool IsAsked(Scene scene) => scene.Offers.Exists(static offer => offer is { IsForward: true, IsStanding: false });

    Thing? GroundUnder(Thing item)
    {
        var (parent, position) = item.Home!.Value;
        if (Vector2.Distance(item.Place, parent.ToScene(position)) < SomeWay) return null;
        item.LetsPressesThrough = true;
        var ground = item.Scene.TopmostAt(pointer.Place) is { IsFixed: false } touched ? touched : item.Scene.TopmostAt(item.Place);
        item.LetsPressesThrough = false;
        return ground is { IsFixed: false } ? ground : null;
    }

    static (Offer, Thing)? GoalOf(Thing item, Thing? ground)
    {
        foreach (var offer in item.Scene.Offers)
        {
            if (offer.Gesture != Gesture.Drop || !offer.Has(item)) continue;
            if (ground is null)
                return offer is { IsForward: true, IsLaid: false } && offer.Targets.Where(static target => target.IsShown).ToArray() is [var place, .. var others]
                    && (others.Length == 0 || !offer.AsksWhere) ? (offer, place) : null;
            foreach (var target in offer.Targets)
                if (target != item && ground.IsPartOf(target)) return (offer, target);
        }
        return null;
    }
}
