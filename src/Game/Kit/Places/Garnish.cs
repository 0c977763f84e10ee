namespace Pipkin.Kit;

/// <summary>
/// Small things on a dish. Each lies where the child has let it go, and can be taken up again; those that are only tapped find a good
/// place by themselves.
/// </summary>
/// <param name="size">How wide and high each of them may be.</param>
/// <param name="places">The good ones. When all are taken, there is room beside them.</param>
public sealed class Garnish(Thing dish, float size, params (float X, float Y)[] places)
{
    readonly Thing ground = dish is Vessel bowl ? bowl.Inside : dish;
    readonly Vector2[] good = [.. places.Select(static place => new Vector2(place.X, place.Y))];
    readonly List<Vector2> free = [];
    readonly Dictionary<Vector2, Image> set = [];    // what came together, and lies there still
    bool isInReach;

    /// <summary>All that lies there, the latest last.</summary>
    public List<Image> Pieces { get; } = [];
    /// <summary>Whether a tap fills all its places at once, instead of what was there.</summary>
    public bool ComesTogether { get; init; }
    /// <summary>What lies on one of these goes with it.</summary>
    public IReadOnlyList<Thing> Carriers { get; init; } = [];
    /// <summary>On what part of the dish there is room, if no place is better than another.</summary>
    public Func<Thing>? Aim { get; init; }
    /// <summary>What else happens when one has come to lie there, or has been moved.</summary>
    public Action<Image> Lands { get; init; } = static _ => { };

    /// <summary>As fast as the child can take them.</summary>
    public Task Lay(TrayChoice choice)
    {
        if (!isInReach) Allow(OneOf(Pieces).LetGoOn(dish).TakesBack(), Move);
        isInReach = true;
        if (choice.Dropped is { } place) Alongside(Bring(choice, Nearest(place)));
        else if (ComesTogether) foreach (var one in good) Alongside(Replace(choice, one));
        else Alongside(Bring(choice, Next()));
        return Task.CompletedTask;
    }

    /// <summary>The latest goes again.</summary>
    public async Task TakeBack()
    {
        var last = Pieces[^1];
        Pieces.Remove(last);
        await last.ScaleTo(0, 0.2f);
        last.Remove();
    }

    async Task<Image> Bring(TrayChoice choice, Vector2 place)
    {
        var carrier = CarrierAt(place);
        var piece = await choice.FlyTo(carrier, carrier.ToLocal(place), size, Top(carrier));
        Pieces.Add(piece);
        Lands(piece);
        return piece;
    }

    async Task Replace(TrayChoice choice, Vector2 place)
    {
        var piece = await Bring(choice, ground.ToScene(place));
        if (set.Remove(place, out var old) && Pieces.Remove(old)) old.Remove();
        set[place] = piece;
    }

    async Task Move(Image piece)
    {
        foreach (var (before, other) in set) if (other == piece) set.Remove(before);
        var place = Nearest(piece.Place);
        var carrier = CarrierAt(place);
        piece.PutOn(carrier);
        (piece.Order, piece.Position) = (Top(carrier), carrier.ToLocal(place));
        Pieces.Remove(piece);
        Pieces.Add(piece);
        dish.Scene.Speaker.Play(Effects.DropSoft);
        Lands(piece);
        await piece.Squash(0.2f);
    }

    Vector2 Nearest(Vector2 place) => dish is Vessel bowl ? bowl.NearestInside(place) : dish.NearestPlace(place, inside: 0.35f * size);
    Thing CarrierAt(Vector2 place) => Carriers.LastOrDefault(thing => thing.Covers(place)) ?? ground;
    static int Top(Thing carrier) => carrier.Children.Select(static piece => piece.Order).DefaultIfEmpty().Max() + 1;

    /// <summary>In the scene.</summary>
    Vector2 Next()
    {
        var random = dish.Scene.Loop.Random;
        if (good.Length == 0) return dish.FreePlace(random, Aim?.Invoke());
        if (free.Count == 0) free.AddRange(good);
        var place = free[random.Next(free.Count)];
        free.Remove(place);
        var beside = Pieces.Count < good.Length ? 0 : 0.3f * size;
        return Nearest(ground.ToScene(place + beside * new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f)));
    }
}
