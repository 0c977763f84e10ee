namespace Pipkin.Kit;

/// <summary>Who or what only stands on the food, sticks in it or looks out behind it: all that comes down as it is eaten.</summary>
sealed class Lodgers
{
    readonly Thing dish;
    readonly List<Bites> heaps;
    readonly List<Thing> all;
    readonly Thing[] stuck;                          // so deep in the food that they don't sink
    readonly float ground;                           // where on the dish all end up

    /// <param name="known">These for certain.</param>
    public Lodgers(Thing dish, List<Bites> heaps, Thing[] known)
    {
        (this.dish, this.heaps) = (dish, heaps);
        all = [.. known, .. dish.Children.Where(thing => thing is not (Bites or Shadow or Particles) && !known.Contains(thing)
            && (Leavings.AreSticks(thing) || !Leavings.Are(thing) && Stands(thing)))];
        stuck = [.. all.Where(thing => Leavings.AreSticks(thing)
            && heaps.Exists(heap => heap.Covers(thing.MiddleInScene())
                && (thing.Order < heap.Order || thing.FootInScene().Y < heap.MiddleInScene().Y)))];
        ground = heaps.Select(GroundOf).DefaultIfEmpty().Min();
    }

    /// <summary>Behind the front edge of the food: that may lie on the rim of the dish.</summary>
    float GroundOf(Bites heap)
    {
        const float deep = 0.12f;                    // parts of its width
        var (low, high) = heap.Outline();
        return dish.ToLocal(heap.FootInScene()).Y + deep * (high.X - low.X) * heap.Scale.X;
    }

    float Ground => dish.ToScene(0, ground).Y;
    bool IsFood(Vector2 place) => heaps.Exists(heap => heap.Covers(place));
    bool Stands(Thing thing) => heaps.Exists(heap => (thing.Order > heap.Order || thing is Character { Order: >= 0 }) && heap.Covers(thing.FootInScene()));

    /// <summary>Something has been eaten.</summary>
    public void Sink()
    {
        foreach (var thing in all) Alongside(Sink(thing));
    }

    /// <summary>A flag comes down with what it stands on, and somebody who is jumping for joy as soon as it has landed. On an empty plate no stick stands.</summary>
    async Task Sink(Thing thing)
    {
        await After(0.1f);                           // the bite is gone
        await Until(() => thing.Position == thing.Rest);
        if (thing.Parent != dish) return;            // it has moved out
        if (stuck.Contains(thing) ? !IsFood(thing.MiddleInScene()) : Leavings.AreSticks(thing) && WayDown(thing) is null) await Fall(thing);
        else if (!stuck.Contains(thing))
            thing.MoveToPlace(thing.Place + (IsBehind(thing) ? WayBehind(thing) : WayDown(thing) ?? new(0, Ground - LowestOf(thing))), 0.3f, ease: Ease.In);
    }

    /// <summary>To the nearest food below it.</summary>
    Vector2? WayDown(Thing thing)
    {
        const int step = 12, deepest = 40, widest = 10;      // steps
        var foot = thing.FootInScene();
        var ways = from down in Enumerable.Range(0, deepest) from aside in Enumerable.Range(-widest, 2 * widest + 1)
                   orderby down + 2 * Math.Abs(aside) select new Vector2(aside, -down) * step;
        return ways.Cast<Vector2?>().FirstOrDefault(way => IsFood(foot + way!.Value));
    }

    bool IsBehind(Thing thing) => thing is Character && heaps.Exists(heap => heap.Order > thing.Order);

    /// <summary>As high as the food is, and at last behind the table.</summary>
    Vector2 WayBehind(Thing thing)
    {
        var top = heaps.Max(static heap => heap.Uppermost(heap.Place)?.Y ?? float.MinValue);
        return new(0, Math.Clamp(top - thing.FootInScene().Y, MathF.Min(0, Tabletop.Back - LowestOf(thing)), 0));
    }

    async Task Fall(Thing stick)
    {
        if (!all.Remove(stick)) return;
        stick.TurnTo(stick.Turn - 80, 0.35f, ease: Ease.In);
        await stick.MoveToPlace(new(stick.Place.X, Ground), 0.35f, ease: Ease.In);
        await stick.FadeTo(0, 0.3f);
    }

    static float LowestOf(Thing thing) => thing.ToScene(thing.Outline().Low).Y;
}
