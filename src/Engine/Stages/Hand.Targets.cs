namespace Pipkin.Engine;

// Where what is carried may be dropped, and when it is there.
partial class Hand
{
    const float SomeWay = 100, Tug = 30, Fall = 130;
    readonly List<Thing> underneath = [];            // targets on which the item lay when it was taken up, until it has gone some way
    Vector2 start;

    /// <summary>Whether the finger is on this, or the middle of what it carries.</summary>
    public bool IsOn(Thing target) => target.Covers(pointer.Place, Pointer.Finger) || isCarrying && target.Covers(Item!.Place, Pointer.Finger);

    public bool IsNear(Vector2 place)
    {
        const float near = 70;
        return Vector2.Distance(pointer.Place, place) < near || isCarrying && Vector2.Distance(Item!.Place, place) < near;
    }

    void NoteWhatLiesUnderneath(Thing item, bool lay)
    {
        underneath.Clear();
        start = pointer.Place;
        if (!lay) return;                            // caught on its way
        foreach (var offer in item.Scene.Offers)
            if (offer.Gesture == Gesture.Drop && !offer.IsLaid && offer.Has(item)) underneath.AddRange(offer.Targets.Where(IsOn));
    }

    void Drop()
    {
        var isMoved = Vector2.Distance(pointer.Place, start) > SomeWay;
        for (var i = underneath.Count - 1; i >= 0; i--)
            if (isMoved || !IsOn(underneath[i])) underneath.RemoveAt(i);
        if (Anywhere is not null) return;
        (Offer Offer, Thing Target)? only = null;
        foreach (var goal in Goals())
        {
            if (only is { } other && other.Target != goal.Target) return;      // where there are several places, the child decides when it lets go
            only ??= goal;
        }
        if (only is var (offer, target) && !offer.IsLaid && IsOn(target)) Give(offer, target);
    }

    /// <summary>What is let go on its target has arrived, and what only touches it or would fall onto it, too, unless it did so from the beginning.</summary>
    public void Arrive()
    {
        if (!isCarrying) return;
        var isPulled = Vector2.Distance(pointer.Place, start) > Tug;
        foreach (var (laid, ground) in Goals())
        {
            if (!laid.IsLaid || !(ground.IsShown ? ground.Covers(Item!.Place) : isPulled)) continue;      // where nothing stands yet, any place will do
            Give(laid, ground);
            return;
        }
        var (parent, position) = Item!.Home ?? (Item.Parent!, Item.Rest);      // a script may have let it stay here meanwhile
        var way = Item.Place - parent.ToScene(position);
        var touched = Goals().Where(goal => IsOn(goal.Target) || Touches(goal.Target, default) && !Touches(goal.Target, way)).ToArray();
        if (touched.Length == 0) touched = [.. Goals().Where(goal => !goal.Offer.IsLaid && FallsOnto(goal.Target, default) && !FallsOnto(goal.Target, way))];
        if (touched.Length > 0)
        {
            var nearest = touched.MinBy(goal => Vector2.Distance(goal.Target.Place, Item.Place));
            Give(nearest.Offer, nearest.Target);
        }
        else if (isPulled && Anywhere is { } offer) Give(offer, null);
    }

    /// <summary>Who taps what should be carried means it too. Where there is but one place for it, or any will do, it needn't be brought.</summary>
    void GiveAtOnce()
    {
        if (!isCarrying) return;
        var goals = Goals().Where(static goal => goal.Offer is { IsForward: true, IsLaid: false } && goal.Target.IsShown).ToArray();
        if (goals is [var (offer, target), .. var others] && Array.TrueForAll(others, other => other.Offer == offer && !offer.AsksWhere)) Give(offer, target);
        else if (goals.Length == 0) CallToWork();
    }

    /// <summary>It takes more than the tap that it has got. Who taps while it stirs gets on, too.</summary>
    public bool WantsMore => Item is { } item && !IsPlaying && item.Scene.OfferOf(item) is { } offer && offer.Round == default;

    /// <summary>What is rubbed or held somewhere comes there, and waits for the finger.</summary>
    void CallToWork()
    {
        var item = Item!;
        foreach (var offer in item.Scene.Offers)
        {
            if (!offer.IsForward || !offer.IsCarried(item) || offer.Targets.Where(static target => target.IsShown).Take(2).ToArray() is not [var ground]) continue;
            Empty();
            early.Add(new(item, ground, now, IsCalled: true));
            return;
        }
    }

    void Give(Offer offer, Thing? target)
    {
        var item = Item!;
        Empty();
        given = item;
        offer.Take(item, target);
    }

    /// <summary>The item only has to be pulled away: the child decides when it lets go.</summary>
    Offer? Anywhere => Item?.Scene.Offers.Find(offer => offer.IsLaid && !offer.Targets.Any() && offer.Has(Item));

    IEnumerable<(Offer Offer, Thing Target)> Goals()
    {
        if (Item is not { } item) yield break;
        foreach (var offer in item.Scene.Offers)
        {
            if (offer.Gesture != Gesture.Drop || !offer.Has(item)) continue;
            foreach (var target in offer.Targets)
                if (target != item && !underneath.Contains(target)) yield return (offer, target);
        }
    }

    // Who pours holds the jug over the bowl, not against it. There may be nothing in the upper part of a target's picture.
    bool FallsOnto(Thing target, Vector2 before)
    {
        var (foot, top) = (Item!.ToScene(new(0, -Item.Extent.Y)) - before, target.ToScene(new(0, target.Extent.Y)));
        return foot.Y - top.Y is > -Fall and < Fall && MathF.Abs(foot.X - top.X) < MathF.Abs(target.ToScene(target.Extent).X - top.X);
    }

    // Looked up at a grid of points, as it lies there or as it lay this way before.
    bool Touches(Thing target, Vector2 before)
    {
        const int points = 7;
        for (var i = 0; i < points * points; i++)
        {
            var point = Item!.ToScene(Item.Extent * (new Vector2(i % points, i / points) * (2f / (points - 1)) - Vector2.One));
            if (Item.Covers(point) && target.Covers(point - before)) return true;
        }
        return false;
    }
}
