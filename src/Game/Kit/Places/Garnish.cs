namespace Pipkin.Kit;

/// <summary>One small thing on a dish. It can be held by its holes and beside its thin parts too.</summary>
public sealed class Bit(Thing parent, Picture picture, float x, float y, float width, int order = 0) : Image(parent, picture, x, y, width, order)
{
    protected override bool Shows(Vector2 local, float margin) => local.Length() < Width / 2 + margin;
}

/// <summary>
/// Small things on a dish. Each lies where the child has let it go, or beside what lies there already, and can be taken up again; those
/// that are only tapped find a good place by themselves.
/// </summary>
/// <param name="size">How wide and high each of them may be.</param>
/// <param name="places">The good ones. When all are taken, there is room beside them.</param>
public class Garnish(Thing dish, float size, params (float X, float Y)[] places)
{
    readonly Thing ground = dish is Vessel bowl ? bowl.Inside : dish;
    readonly Vector2[] good = [.. places.Select(static place => new Vector2(place.X, place.Y))];
    readonly List<Vector2> free = [];
    readonly Dictionary<Vector2, Bit> set = [];      // what came together, and is there still
    readonly List<Bit> bits = [];
    bool isInReach;
    Task coming = Task.CompletedTask;                // the latest, until it lies there

    protected Thing Dish => dish;
    internal IEnumerable<Thing> Bits => bits;
    /// <summary>How many lie on the dish.</summary>
    public virtual int Count => bits.Count;
    /// <summary>Whether a tap fills all its places at once, instead of what was there.</summary>
    public bool ComesTogether { get; init; }
    /// <summary>What lies on one of these goes with it.</summary>
    public IReadOnlyList<Thing> Carriers { get; init; } = [];
    /// <summary>On what part of the dish there is room, if no place is better than another.</summary>
    public Func<Thing>? Aim { get; init; }
    /// <summary>An oval of the dish to which they keep, if not all of it has room for them.</summary>
    public (Vector2 Middle, Vector2 Half)? Ground { get; init; }
    /// <summary>Nothing lies beside the good places, wherever it is let go.</summary>
    public bool KeepsToPlaces { get; init; }
    /// <summary>How large one is, as a part of that size.</summary>
    public Func<Picture, float> Part { get; init; } = static _ => 1;
    /// <summary>How wide the edge of the dish is, where nothing lies.</summary>
    public float Rim { get; init; }
    /// <summary>Below this height of the dish nothing lies either: it has a foot.</summary>
    public float Lowest { get; init; } = float.MinValue;
    /// <summary>Where on the dish something comes to stand that is let go there, if not just there.</summary>
    public Func<Vector2, Vector2>? Stands { get; init; }
    /// <summary>What else happens when one has come to lie on the dish, or has been moved there.</summary>
    public Action<Bit> Lands { get; init; } = static _ => { };

    /// <summary>As fast as the child can take them. Each piece of a set is heard.</summary>
    public async Task Lay(TrayChoice choice)
    {
        const float apart = 0.08f;
        StayInReach();
        choice.Tray.GivesMore = !ComesTogether;
        if (choice.Dropped is { } place) Alongside(coming = Bring(choice, FreeNear(place)));
        else if (!ComesTogether) Alongside(coming = Bring(choice, Next()));
        else
        {
            var free = Array.FindAll(good, HidesNothing);
            if (free.Length == 0) Alongside(Bring(choice, FreeNear(ground.ToScene(good[0]))));
            await InARow(free, apart, one => Alongside(Replace(choice, one)));
        }
    }

    /// <summary>The child has laid nothing there with its own hand.</summary>
    bool HidesNothing(Vector2 place) =>
        bits.Except(set.Values).All(bit => Vector2.Distance(bit.Parent!.ToScene(bit.Rest), ground.ToScene(place)) > 0.6f * size * ground.ScaleInScene.X);

    /// <summary>Somebody else has let this fall onto the dish.</summary>
    public Task Add(Bit bit)
    {
        StayInReach();
        return Move(bit);
    }

    /// <summary>And what has fallen to this place before goes, unless the child has moved it.</summary>
    public async Task Add(Bit bit, Vector2 place)
    {
        Clear(place);
        await Add(bit);
        set[place] = bit;
    }

    /// <summary>One more flies here over all heads, from this place of the scene to that of the dish.</summary>
    public async Task Catch(Picture picture, float width, Vector2 from, Vector2 place, Func<Bit, Task> flight)
    {
        var bit = new Bit(dish, picture, 0, 0, width) { Position = dish.ToLocal(from), IsOnTop = true, LetsPressesThrough = true };
        await flight(bit);
        (bit.Turn, bit.IsOnTop, bit.LetsPressesThrough) = (0, false, false);
        await Add(bit, place);
    }

    /// <summary>The latest goes again, if there is one.</summary>
    public async Task TakeBack()
    {
        await coming;
        if (bits.LastOrDefault() is not { } last) return;
        bits.Remove(last);
        await last.ScaleTo(0, 0.2f).AndGone();
    }

    /// <summary>It is no longer on the dish.</summary>
    public void Forget(Thing bit) => bits.RemoveAll(other => other == bit);

    void StayInReach()
    {
        if (!isInReach) Allow(OneOf(bits).LetGoOn(CatcherAt(null) ?? dish).TakesBack(), bit => Alongside(Move(bit)));
        isInReach = true;
    }

    async Task<Bit> Bring(TrayChoice choice, Vector2 place)
    {
        var carrier = CarrierAt(ref place);
        var bit = await choice.FlyTo(carrier, carrier.ToLocal(place), size * Part(choice.Picture) * ground.ScaleInScene.X / carrier.ScaleInScene.X, Top(carrier));
        bits.Add(bit);
        await Settle(bit);
        return bit;
    }

    async Task Replace(TrayChoice choice, Vector2 place)
    {
        var bit = await Bring(choice, ground.ToScene(place));
        Clear(place);
        set[place] = bit;
    }

    void Clear(Vector2 place)
    {
        if (set.Remove(place, out var old) && bits.Remove(old)) old.Remove();
    }

    async Task Move(Bit bit)
    {
        foreach (var (before, other) in set) if (other == bit) set.Remove(before);
        var place = FreeNear(bit.Place, bit);
        var carrier = CarrierAt(ref place);
        bit.PutOn(carrier);
        (bit.Order, bit.Position) = (Top(carrier), carrier.ToLocal(place));
        bits.Remove(bit);
        bits.Add(bit);
        bit.Play(Effects.DropSoft);
        bit.Squash(0.2f);
        await Settle(bit);
    }

    /// <summary>It has come to lie somewhere, or has been moved there.</summary>
    protected virtual Task Settle(Bit bit)
    {
        Lands(bit);
        return Task.CompletedTask;
    }

    /// <summary>What catches that which misses the dish at this place, or at any.</summary>
    protected virtual Thing? CatcherAt(Vector2? place) => null;

    /// <summary>On what something comes to lie that is let go there, and just where.</summary>
    Thing CarrierAt(ref Vector2 place)
    {
        if (CatcherAt(place) is { } catcher) return catcher;
        var there = place = OnDish(place);
        return Carriers.LastOrDefault(thing => thing.Covers(there)) ?? ground;
    }

    /// <summary>As near to this as there is room for it on the dish.</summary>
    Vector2 OnDish(Vector2 place)
    {
        if (Stands is not null) return dish.ToScene(Stands(dish.ToLocal(place)));
        if (Ground is var (middle, half))
        {
            var way = (ground.ToLocal(place) - middle) / half;
            return ground.ToScene(middle + half * way / MathF.Max(1, way.Length()));
        }
        var local = dish.ToLocal(place);
        place = dish.ToScene(new(local.X, MathF.Max(local.Y, Lowest)));
        var side = dish is Item { Parent: Panel } ? 0.45f * dish.Extent.Y * dish.ScaleInScene.Y : 0;
        return dish is Vessel bowl ? bowl.NearestInside(place) : dish.NearestPlace(place, inside: 0.35f * size + Rim, above: side);
    }

    /// <summary>The nearest place where it hides nothing else, or as little as it can.</summary>
    Vector2 FreeNear(Vector2 place, Bit? moved = null)
    {
        const int ways = 12;
        const float apart = 0.7f, step = 0.2f, farthest = 3;         // in parts of its size
        if (CatcherAt(place) is not null) return place;
        var wide = size * ground.ScaleInScene.X;
        Vector2[] lying = [.. Carriers.Prepend(ground).SelectMany(static thing => thing.Children).OfType<Bit>()
            .Union(bits.Where(static bit => bit.Parent is not null)).Where(bit => bit != moved)          // some games put theirs onto something else
            .Select(static bit => bit.Parent!.ToScene(bit.Rest))];
        if (KeepsToPlaces)
        {
            Vector2[] places = [.. good.Select(one => ground.ToScene(one))];
            return Nearest([.. places.Except(lying.Select(bit => Nearest(places, bit)!.Value))], place) ?? Nearest(places, place)!.Value;
        }
        var (nearest, best) = (OnDish(place), OnDish(place));
        for (var far = step; far < farthest && Room(best) <= apart * wide; far += step)
            for (var way = 0; way < ways; way++)
            {
                var (sin, cos) = MathF.SinCos(way * MathF.Tau / ways);
                var beside = nearest + far * wide * new Vector2(cos, sin);
                if (Room(beside) > Room(best) && Vector2.Distance(OnDish(beside), beside) < 1) best = beside;
            }
        return best;

        static Vector2? Nearest(Vector2[] places, Vector2 to) => places.Length == 0 ? null : places.MinBy(one => Vector2.Distance(one, to));
        float Room(Vector2 place) => lying.Select(other => Vector2.Distance(other, place)).DefaultIfEmpty(float.MaxValue).Min();
    }

    static int Top(Thing carrier) => carrier.Children.Select(static thing => thing.Order).DefaultIfEmpty().Max() + 1;

    /// <summary>In the scene.</summary>
    Vector2 Next()
    {
        var random = dish.Scene.Loop.Random;
        if (good.Length == 0) return dish.FreePlace(random, Aim?.Invoke());
        if (free.Count == 0) free.AddRange(good);
        var lying = ground.Children.OfType<Bit>().ToArray();         // of other kinds, too
        var place = free.OrderBy(_ => random.Next()).MaxBy(place => lying.Select(bit => Vector2.Distance(bit.Rest, place)).Append(2 * size).Min());
        free.Remove(place);
        return bits.Count < good.Length && !KeepsToPlaces ? ground.ToScene(place) : FreeNear(ground.ToScene(place));
    }
}
