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
        if (All(treat).OfType<Bites>().FirstOrDefault() is { } whole) return new Nibbling(whole.Parent!, whole.Children, crumb, mouthful);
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
    const float Small = 260, Larger = 416;           // what goes whole, and what does if it lies on other food or in a bowl
    readonly List<Bites> heaps;
    readonly bool goesWhole;                         // nobody bites into what lies in a bowl or a box, or into one of many in paper
    readonly bool isOne = true;                      // however small it is, everybody gets a bite
    readonly List<Thing> guests = [];                // what only stands on it
    readonly Thing[] stuck = [];                     // those that are deep in it
    readonly Thing dish;
    readonly float ground;                           // where on the dish that ends up when all is eaten

    public Nibbling(Thing dish, IEnumerable<Thing> food, Palette? crumb, float mouthful = Mouthful)
    {
        Thing[] parts = [.. food.Where(part => part is { IsVisible: true, Opacity: > 0.02f } && (part.Order >= 0 || dish is not Image))];
        if (parts.Length > 0 && parts[0].Parent is not Bites) dish = parts[0].Parent!;
        goesWhole = dish.Parent is Vessel || dish.Children.Any(Leavings.AreBoxes) || parts.Count(static part => All(part).Any(Leavings.ArePaper)) > 1;
        Thing[] standing = [.. parts.SelectMany(All).Where(static part => part is Character || Leavings.AreSticks(part))];
        foreach (var thing in standing) thing.PutOn(dish);
        parts = [.. parts.Except(standing)];
        foreach (var part in parts.SelectMany(All)) part.LetsPressesThrough = false;         // a finger wants all of it now
        heaps = [.. (goesWhole ? parts.Select(static part => new List<Thing> { part }) : Heaped(parts)).Select(heap => Serve(dish, heap, crumb, mouthful / dish.ScaleInScene.X))];
        isOne = heaps.Count == 1;
        guests = [.. standing, .. dish.Children.Where(thing => thing is not (Bites or Shadow or Particles) && !standing.Contains(thing)
            && (Leavings.AreSticks(thing) || !Leavings.Are(thing) && heaps.Exists(heap => (thing.Order > heap.Order || thing is Character { Order: >= 0 }) && heap.Covers(FootOf(thing)))))];
        stuck = [.. guests.Where(guest => heaps.Exists(heap => heap.Covers(MiddleOf(guest)) && FootOf(guest).Y < MiddleOf(heap).Y))];
        (this.dish, ground) = (dish, heaps.Select(heap => dish.ToLocal(FootOf(heap)).Y).DefaultIfEmpty().Min());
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
        Image[] behind = [.. pictures.Where((part, i) => Leavings.Are(part) && (part.Order < 0 || pictures[..i].All(Leavings.Are)))];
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
        var (heap, place) = heaps.Where(IsFree).Select(heap => (Heap: heap, Place: heap.Nearest(touched))).Where(static found => found.Place is not null)
            .OrderBy(found => found.Heap.Covers(touched) ? 0 : Vector2.Distance(found.Place!.Value, touched)).ThenByDescending(static found => found.Heap.Order).FirstOrDefault();
        if (place is null) return null;
        foreach (var guest in guests) Alongside(Sink(guest));
        if (isOne || SizeOf(heap) > (goesWhole ? Larger : Small)) return TakeFrom(heap, place.Value);
        heaps.Remove(heap);
        return heap;
    }

    // Slices in a bowl lie on each other.
    bool IsFree(Bites heap) => !goesWhole || !heaps.Exists(other => other != heap && other.Order >= heap.Order && heaps.IndexOf(other) > heaps.IndexOf(heap) && Lies(other, heap));

    static Thing TakeFrom(Bites heap, Vector2 touched)
    {
        var top = heap.Uppermost(touched)!.Value;
        return SmallAt(touched) ?? SmallAt(top) ?? heap.BiteOff(top);

        // It only lies on the food, and nothing on it.
        Thing? SmallAt(Vector2 place) => All(heap).Where(part => part is Bit || part.Parent == heap).LastOrDefault(part => part.Covers(place)) is { } part
            && SizeOf(part) < MathF.Min(Larger, 0.5f * SizeOf(heap)) && !heap.Children.Any(other => other.Order > part.Order && Carries(part, other)) ? part : null;

        // Also where it is bitten already.
        static bool Carries(Thing part, Thing other) =>
            part is Image { Picture: var picture, Width: var width } ? picture.CoversAround(part.ToLocal(MiddleOf(other)), width) : part.Frames(MiddleOf(other));
    }

    static float SizeOf(Thing part)
    {
        var (low, high) = part.Outline();
        var size = (high - low) * part.ScaleInScene;
        return MathF.Max(size.X, size.Y);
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
        if (Leavings.AreSticks(guest) && stuck.Contains(guest))
        {
            if (!IsFood(MiddleOf(guest))) await Fall(guest);
            return;
        }
        if (guest is Character && heaps.Exists(heap => heap.Order > guest.Order))
        {
            // Who looks out behind the food stands behind the table at last.
            Alongside(guest.MoveToPlace(guest.Place + new Vector2(0, Math.Clamp(heaps.Max(TopOf) - FootOf(guest).Y, MathF.Min(0, Tabletop.Back - LowestOf(guest)), 0)), 0.3f, ease: Ease.In));
            return;
        }
        var foot = FootOf(guest);
        var ways = from down in Enumerable.Range(0, deepest) from aside in Enumerable.Range(-widest, 2 * widest + 1) orderby down + 2 * Math.Abs(aside) select new Vector2(aside, -down) * step;
        if (ways.Cast<Vector2?>().FirstOrDefault(way => IsFood(foot + way!.Value)) is { } way) Alongside(guest.MoveToPlace(guest.Place + way, 0.3f, ease: Ease.In));
        else if (Leavings.AreSticks(guest)) await Fall(guest);
        else Alongside(guest.MoveToPlace(guest.Place + new Vector2(0, MathF.Min(0, Ground - LowestOf(guest))), 0.3f, ease: Ease.In));
    }

    async Task Fall(Thing stick)
    {
        if (!guests.Remove(stick)) return;
        Alongside(stick.TurnTo(stick.Turn - 80, 0.35f, ease: Ease.In));
        await stick.MoveToPlace(new(stick.Place.X, Ground), 0.35f, ease: Ease.In);
        await stick.FadeTo(0, 0.3f);
    }

    static float LowestOf(Thing thing) => thing.ToScene(thing.Outline().Low).Y;
    static float TopOf(Bites heap) => heap.Uppermost(heap.Place)?.Y ?? float.MinValue;
    bool IsFood(Vector2 place) => heaps.Exists(heap => heap.Covers(place));
    float Ground => dish.ToScene(0, ground).Y;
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
