namespace Pipkin.Kit;

/// <summary>Small things go whole, all else bite by bite from the top down. What lies on each other is one heap, and a touch takes from one heap only.</summary>
sealed class Nibbling : Tasting
{
    const float Small = 260, Larger = 416;           // what goes whole, and what does if it is a garnish or lies in a bowl
    readonly List<Bites> heaps;
    readonly bool goesWhole;                         // nobody bites into what lies in a bowl or a box, or into one of many in paper
    readonly bool isOne;                             // however small it is, everybody gets a bite
    readonly Lodgers lodgers;
    readonly Queue<Image> dips;                      // bowls of sauce

    /// <param name="mouthful">From the middle of a bite to its edge, if not as usual: of something small everybody wants some.</param>
    /// <param name="isLoose">It is many things, and each is eaten at once.</param>
    public Nibbling(Thing dish, IEnumerable<Thing> food, Palette? crumb, float? mouthful = null, bool isLoose = false)
    {
        var treat = dish.Holders.First(static holder => holder.Parent is Screen);
        dips = new(treat.AllVisible().OfType<Image>().Where(Leavings.AreDips));
        Thing[] parts = [.. food.Where(part => part is { IsVisible: true, Opacity: > 0.02f } && (part.Order >= 0 || dish is not Image))];
        if (parts.Length > 0 && parts[0].Parent is not Bites) dish = parts[0].Parent!;
        goesWhole = isLoose || dish.Parent is Vessel || dish.Children.Any(Leavings.AreBoxes) || parts.Count(static part => part.AllVisible().Any(Leavings.ArePaper)) > 1;
        Thing[] standing = [.. parts.SelectMany(static part => part.AllVisible()).Where(static part => part is Character || Leavings.AreSticks(part))];
        foreach (var thing in standing) thing.PutOn(dish);
        parts = [.. parts.Except(standing)];
        foreach (var part in parts.SelectMany(static part => part.AllVisible())) part.LetsPressesThrough = false;         // a finger wants all of it now
        var bite = mouthful ?? MouthfulOf(parts);
        heaps = [.. (goesWhole ? parts.Select(static part => new List<Thing> { part }) : Heaped(parts)).Select(heap => Serve(dish, heap, crumb, bite))];
        isOne = heaps.Count == 1;
        lodgers = new(dish, heaps, standing);
    }

    public override bool ComesInPieces => true;
    public override bool IsOver => dips.Count == 0 && heaps.TrueForAll(static heap => heap.Nearest(heap.Place) is null);

    public override Vector2 Nearest(Vector2 place) =>
        heaps.Select(heap => heap.Nearest(place)).OfType<Vector2>().OrderBy(found => Vector2.Distance(found, place)).Append(place).First();

    // What is small, or whose foot is further down, stands before it. Slices of one thing lie side by side.
    static bool Lies(Thing thing, Thing on) => (thing, on) is not (ISlice, ISlice) && (on.Covers(thing.FootInScene())
        || on.Covers(thing.MiddleInScene()) && SizeOf(thing) > 0.5f * SizeOf(on) && thing.FootInScene().Y > on.FootInScene().Y);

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

    static float MouthfulOf(Thing[] food)
    {
        var frames = food.Select(static part => (Part: part, Frame: part.Outline())).ToArray();
        var size = frames.Select(static one => one.Part.ToScene(one.Frame.High)).DefaultIfEmpty().Aggregate(Vector2.Max)
            - frames.Select(static one => one.Part.ToScene(one.Frame.Low)).DefaultIfEmpty().Aggregate(Vector2.Min);
        return Math.Clamp(0.165f * MathF.Sqrt(size.X * size.Y), 50, 108);
    }

    /// <summary>Papers and plates stay where they are, behind the food or before it.</summary>
    static Bites Serve(Thing dish, List<Thing> heap, Palette? crumb, float mouthful)
    {
        var order = heap[0].Order;
        Image[] pictures = [.. heap.SelectMany(static part => part.AllVisible()).OfType<Image>().Where(static part => part is not Shadow)];
        Image[] behind = [.. pictures.Where((part, i) => Leavings.Are(part) && (part.Order < 0 || pictures[..i].All(Leavings.Are)))];
        foreach (var thing in behind) Leave(thing);
        var middle = dish.ToLocal(heap.Select(static part => part.MiddleInScene()).Aggregate((one, other) => one + other) / heap.Count);
        var bites = new Bites(dish, middle.X, middle.Y, mouthful / dish.ScaleInScene.X, order) { Crumb = crumb };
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
        else if (dips.TryDequeue(out var dip)) await Wipe(dip, friend);
    }

    /// <summary>At last somebody wipes out the sauce with a finger.</summary>
    static async Task Wipe(Image dip, Character friend)
    {
        dip.Picture = Pantry.BowlSmallEmpty;
        dip.Squash();
        await friend.Munch();
    }

    /// <summary>What comes off next, near this place of the scene, if anything is left.</summary>
    public override Thing? Take(Vector2 touched)
    {
        var left = heaps.Where(IsFree).Select(heap => (Heap: heap, Place: heap.Nearest(touched))).Where(static found => found.Place is not null).ToArray();
        var (heap, place) = left.OrderBy(found => found.Heap.Covers(touched) ? 0 : found.Heap is { IsBegun: true, Children: [ISlice] } ? 1 : 2)        // one slice after the other
            .ThenBy(found => Vector2.Distance(found.Place!.Value, touched))
            .ThenByDescending(static found => found.Heap.Order).FirstOrDefault();
        if (place is null) return null;
        lodgers.Sink();
        if (isOne || SizeOf(heap) > (goesWhole || heap.Children is [Bit] ? Larger : Small)) return TakeFrom(heap, place.Value);
        heaps.Remove(heap);
        return heap;
    }

    // Slices in a bowl lie on each other, as long as anything is left of them.
    bool IsFree(Bites heap) => !goesWhole || !heaps.Exists(other => other != heap && other.Order >= heap.Order && heaps.IndexOf(other) > heaps.IndexOf(heap) && Lies(other, heap)
        && other.Nearest(other.Place) is not null);

    static Thing TakeFrom(Bites heap, Vector2 touched)
    {
        var slice = heap.Children is [ISlice piece] ? piece : null;
        var top = slice?.Innermost(heap) ?? heap.Uppermost(touched)!.Value;
        // However large one of several small things is among them, it goes whole.
        var most = heap.Children.All(static part => part is Bit) ? Larger : MathF.Min(Larger, 0.5f * SizeOf(heap));
        return SmallAt(touched) ?? SmallAt(top) ?? heap.BiteOff(top, isHeld: slice is not null);

        // It only lies on the food, and nothing on it.
        Thing? SmallAt(Vector2 place) => heap.AllVisible().Where(part => part is Bit || part.Parent == heap).LastOrDefault(part => part.Covers(place)) is { } part
            && SizeOf(part) < most && !heap.Children.Any(other => other.Order > part.Order && Carries(part, other)) ? part : null;

        // Also where it is bitten already.
        static bool Carries(Thing part, Thing other) =>
            part is Image { Picture: var picture, Width: var width } ? picture.CoversAround(part.ToLocal(other.FootInScene()), width) : part.Frames(other.FootInScene());
    }

    static float SizeOf(Thing part)
    {
        var (low, high) = part.Outline();
        var size = (high - low) * part.ScaleInScene;
        return MathF.Max(size.X, size.Y);
    }
}
