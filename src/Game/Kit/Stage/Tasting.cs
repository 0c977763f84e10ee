namespace Pipkin.Kit;

/// <summary>How friends taste at the party what the child has made.</summary>
public abstract class Tasting
{
    /// <summary>Somebody gets some of it.</summary>
    /// <param name="near">Where the child has touched it, if it has.</param>
    public abstract Task Give(Character friend, Vector2? near);

    /// <summary>A drink is sipped, all else is bitten into, and out of a bowl comes what is in it.</summary>
    /// <param name="crumb">What it is like inside, if all of it is alike.</param>
    /// <param name="mouthful">How large a bite is, in units of the scene.</param>
    internal static Tasting Of(Thing treat, Palette? crumb, float mouthful = Nibbling.Mouthful)
    {
        var vessels = All(treat).OfType<Vessel>().Where(static vessel => !vessel.Children.Any(Leavings.ArePaper)).ToArray();
        if (Array.Find(vessels, static vessel => vessel.HoldsDrink) is { } glass) return new Sipping(glass);
        if (All(treat).OfType<Bites>().FirstOrDefault() is { } begun) return new Nibbling(begun);
        var box = All(treat).FirstOrDefault(Leavings.AreBoxes)?.Parent;
        var dish = box ?? (vessels is [var bowl, ..] ? bowl.Inside : treat);
        return new Nibbling(dish, dish.Children.Where(static part => part is not (Shadow or Character or Crop or Particles) && !Leavings.Are(part)), crumb, mouthful);
    }

    private protected static IEnumerable<Thing> All(Thing thing) => thing.Children.Where(static part => part.IsVisible).SelectMany(All).Prepend(thing);
}

/// <summary>Small things go whole, all else bite by bite from the top down. What lies on each other is one heap, and a touch takes from one heap only.</summary>
sealed class Nibbling : Tasting
{
    internal const float Mouthful = 78;
    const float Small = 330;                         // what goes whole
    readonly List<Bites> heaps;
    readonly bool goesWhole;                         // nobody bites into what lies in a bowl or a box, or into one of many in paper
    readonly bool isOne = true;                      // however small it is, everybody gets a bite
    readonly List<Thing> guests = [];                // what only stands on it
    readonly float ground;                           // where that ends up when all is eaten

    public Nibbling(Bites begun) => heaps = [begun];

    public Nibbling(Thing dish, IEnumerable<Thing> food, Palette? crumb, float mouthful = Mouthful)
    {
        Thing[] parts = [.. food.Where(part => part.IsVisible && (part.Order >= 0 || dish is not Image))];
        if (parts.Length > 0) dish = parts[0].Parent!;
        goesWhole = dish.Parent is Vessel || dish.Children.Any(Leavings.AreBoxes) || parts.Count(static part => All(part).Any(Leavings.ArePaper)) > 1;
        Thing[] standing = [.. parts.SelectMany(All).Where(static part => part is Character || Leavings.AreSticks(part))];
        foreach (var thing in standing) thing.PutOn(dish);
        parts = [.. parts.Except(standing)];
        foreach (var part in parts.SelectMany(All)) part.LetsPressesThrough = false;         // a finger wants all of it now
        heaps = [.. (goesWhole ? parts.Select(static part => new List<Thing> { part }) : Heaped(parts)).Select(heap => Serve(dish, heap, crumb, mouthful / dish.ScaleInScene.X))];
        isOne = heaps.Count == 1;
        guests = [.. standing, .. dish.Children.Where(thing => thing is not (Bites or Shadow or Particles) && !standing.Contains(thing) && (!Leavings.Are(thing) || Leavings.AreSticks(thing))
            && heaps.Exists(heap => thing.Order > heap.Order && heap.Covers(FootOf(thing))))];
        ground = heaps.Count == 0 ? 0 : heaps.Min(static heap => heap.ToScene(heap.Outline().Low).Y);
    }

    static bool Lies(Thing thing, Thing on) => on.Covers(FootOf(thing)) || on.Covers(MiddleOf(thing));

    static List<List<Thing>> Heaped(Thing[] parts)
    {
        List<List<Thing>> heaps = [];
        foreach (var part in parts)
        {
            var below = heaps.FindAll(heap => heap.Exists(other => Lies(part, other) || Lies(other, part)));
            heaps.RemoveAll(below.Contains);
            heaps.Add([.. below.SelectMany(static heap => heap), part]);
        }
        return heaps;
    }

    /// <summary>Papers and plates stay where they are, behind the food or before it.</summary>
    static Bites Serve(Thing dish, List<Thing> heap, Palette? crumb, float mouthful)
    {
        var order = heap[0].Order;
        Image[] pictures = [.. heap.SelectMany(All).OfType<Image>().Where(static part => part is not Shadow)];
        var behind = pictures.TakeWhile(Leavings.Are).ToArray();
        foreach (var thing in behind) Leave(thing);
        var middle = dish.ToLocal(heap.Select(MiddleOf).Aggregate((one, other) => one + other) / heap.Count);
        var bites = new Bites(dish, middle.X, middle.Y, mouthful, order) { Crumb = crumb };
        foreach (var part in heap) part.PutOn(bites);
        foreach (var thing in pictures.Except(behind).Where(Leavings.Are)) Leave(thing);
        return bites;

        void Leave(Thing thing)
        {
            thing.PutOn(dish);
            (thing.Order, thing.LetsPressesThrough) = (order, true);
        }
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (Take(near ?? friend.Place) is { } piece) await friend.Taste(piece);
    }

    /// <summary>What comes off next, near this place of the scene, if anything is left.</summary>
    public Thing? Take(Vector2 touched)
    {
        var (heap, place) = heaps.Select(heap => (Heap: heap, Place: heap.Nearest(touched))).Where(static found => found.Place is not null)
            .OrderBy(found => found.Heap.Covers(touched) ? 0 : Vector2.Distance(found.Place!.Value, touched)).ThenByDescending(static found => found.Heap.Order).FirstOrDefault();
        if (place is null) return null;
        foreach (var guest in guests) Alongside(Sink(guest));
        if (!goesWhole && (isOne || !IsSmall(heap))) return TakeFrom(heap, place.Value);
        heaps.Remove(heap);
        return heap;
    }

    static Thing TakeFrom(Bites heap, Vector2 touched)
    {
        var top = heap.Uppermost(touched)!.Value;
        return SmallAt(touched) ?? SmallAt(top) ?? heap.BiteOff(top);

        // Nothing else may lie on it.
        Thing? SmallAt(Vector2 place) => All(heap).Where(part => part is Bit || part.Parent == heap).LastOrDefault(part => part.Covers(place)) is { } part
            && IsSmall(part) && !heap.Children.Any(other => other.Order > part.Order && (Lies(other, part) || Lies(part, other))) ? part : null;
    }

    static bool IsSmall(Thing part)
    {
        var (low, high) = part.Outline();
        var size = (high - low) * part.ScaleInScene;
        return MathF.Max(size.X, size.Y) < Small;
    }

    static Vector2 MiddleOf(Thing thing)
    {
        var (low, high) = thing.Outline();
        return thing.ToScene((low + high) / 2);
    }

    static Vector2 FootOf(Thing thing)
    {
        var (low, high) = thing.Outline();
        return thing.ToScene((low.X + high.X) / 2, low.Y + 0.1f * (high.Y - low.Y));
    }

    /// <summary>A flag comes down with what it stands on, and somebody who is jumping for joy as soon as it has landed. On an empty plate no stick stands.</summary>
    async Task Sink(Thing guest)
    {
        const int step = 12, deepest = 40, widest = 10;      // steps
        await After(0.1f);                           // the bite is gone
        await Until(() => guest.Position == guest.Rest);
        var foot = FootOf(guest);
        var ways = from down in Enumerable.Range(0, deepest) from aside in Enumerable.Range(-widest, 2 * widest + 1) orderby down + 2 * Math.Abs(aside) select new Vector2(aside, -down) * step;
        var way = ways.Cast<Vector2?>().FirstOrDefault(way => heaps.Exists(heap => heap.Covers(foot + way!.Value)));
        if (way is null && Leavings.AreSticks(guest))
        {
            if (!guests.Remove(guest)) return;
            Alongside(guest.TurnTo(guest.Turn - 80, 0.35f, ease: Ease.In));
            await guest.MoveToPlace(new(guest.Place.X, ground), 0.35f, ease: Ease.In);
            await guest.FadeTo(0, 0.3f);
            return;
        }
        var sinks = way ?? new(0, MathF.Min(0, ground - guest.ToScene(guest.Outline().Low).Y));
        if (sinks != default) Alongside(guest.MoveToPlace(guest.Place + sinks, 0.3f, ease: Ease.In));
    }
}

/// <summary>Through a straw that is long enough for everybody.</summary>
sealed class Sipping(Vessel glass) : Tasting
{
    const float Sip = 0.16f, Least = 0.2f;
    float level = 1;

    public override async Task Give(Character friend, Vector2? near)
    {
        var straw = new LongStraw(glass, friend);
        await straw.Reach();
        Alongside(Sink());
        await friend.Gulp(2);
        await straw.DrawBack();
        friend.Thank();
    }

    /// <summary>So much less is in the glass.</summary>
    public Motion Sink() => glass.SinkTo(level = MathF.Max(Least, level - Sip), seconds: 1);
}
