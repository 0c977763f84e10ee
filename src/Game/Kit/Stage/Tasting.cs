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
        var vessels = All(treat).OfType<Vessel>().Where(static vessel => !Leavings.AreWrapping(vessel.Ware.Front)).ToArray();
        if (Array.Find(vessels, static vessel => vessel.HoldsDrink) is { } glass) return new Sipping(glass);
        if (All(treat).OfType<Bites>().FirstOrDefault() is { } begun) return new Nibbling(begun);
        var box = All(treat).FirstOrDefault(static part => part is Image { Picture: var picture } && Leavings.AreBoxes(picture))?.Parent;
        var dish = box ?? (vessels is [var bowl, ..] ? bowl.Inside : treat);
        return new Nibbling(dish, dish.Children.Where(static part => part is not (Shadow or Character or Crop or Particles)
            && !(part is Image { Picture: var picture } && Leavings.Are(picture))), crumb, mouthful);
    }

    private protected static IEnumerable<Thing> All(Thing thing) => thing.Children.Where(static part => part.IsVisible).SelectMany(All).Prepend(thing);
}

/// <summary>A small thing goes whole, all else bite by bite from the top down.</summary>
sealed class Nibbling : Tasting
{
    internal const float Mouthful = 82;
    readonly Bites bites;
    readonly float small = 280;                      // what goes whole
    readonly Thing[] guests = [];                    // what only stands on it
    readonly float ground;                           // where that ends up when all is eaten

    public Nibbling(Bites begun) => bites = begun;

    public Nibbling(Thing dish, IEnumerable<Thing> food, Palette? crumb, float mouthful = Mouthful)
    {
        Thing[] parts = [.. food.Where(part => part.IsVisible && (part.Order >= 0 || dish is not Image))];
        if (parts.Length > 0) dish = parts[0].Parent!;
        bites = new(dish, 0, 0, mouthful / dish.ScaleInScene.X) { Crumb = crumb };
        var isBox = dish.Children.Any(static part => part is Image { Picture: var picture } && Leavings.AreBoxes(picture));
        if (isBox || dish.Parent is Vessel || parts.Count(IsWrapped) > 1) small = 420;     // nobody bites into what lies in a bowl or a box, or into one of many in paper
        if (parts.Length > 0) bites.Order = parts[0].Order;
        foreach (var part in parts) part.PutOn(bites);
        foreach (var part in All(bites)) part.LetsPressesThrough = false;        // a finger wants all of it now
        foreach (var friend in All(bites).OfType<Character>().ToArray()) friend.PutOn(dish);
        Image[] ornaments = [.. All(bites).OfType<Image>().Where(static part => Leavings.AreOrnaments(part.Picture))];
        foreach (var ornament in ornaments) ornament.PutOn(dish);
        var (low, high) = bites.Outline();
        ground = bites.ToScene(0, low.Y + 0.15f * (high.Y - low.Y)).Y;
        guests = [.. ornaments, .. dish.Children.Except(ornaments).Where(thing => (thing.Order > bites.Order || thing is Image { Picture: var picture } && Leavings.AreOrnaments(picture)) && thing is not (Shadow or Particles) && bites.Covers(FootOf(thing)))];
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (near is not { } touched || !bites.Covers(touched))
        {
            var (low, high) = bites.Outline();
            var side = MathF.Sign(friend.Place.X - bites.Place.X);
            if (bites.Uppermost(near ?? bites.ToScene(new((low.X + high.X + side * 0.6f * (high.X - low.X)) / 2, high.Y))) is not { } top) return;
            touched = top;
        }
        var piece = All(bites).Where(part => part is Bit || part.Parent == bites).LastOrDefault(part => part.Covers(touched) && IsSmall(part)) ?? bites.BiteOff(bites.Uppermost(touched) ?? touched);
        foreach (var paper in piece.Children.Where(static part => part is Image { Picture: var picture } && Leavings.AreWrapping(picture)).ToArray())
        {
            (paper.Order, paper.LetsPressesThrough) = (piece.Order, true);           // it stays where it was
            paper.PutOn(bites);
        }
        var eaten = friend.Taste(piece);
        foreach (var guest in guests) Alongside(Sink(guest));
        await eaten;
    }

    static bool IsWrapped(Thing part) => All(part).Any(static part => part is Image { Picture: var picture } && Leavings.AreWrapping(picture));

    bool IsSmall(Thing part)
    {
        var (low, high) = part.Outline();
        var size = (high - low) * part.ScaleInScene;
        return MathF.Max(size.X, size.Y) < small;
    }

    static Vector2 FootOf(Thing thing)
    {
        var (low, high) = thing.Outline();
        return thing.ToScene((low.X + high.X) / 2, low.Y + 0.1f * (high.Y - low.Y));
    }

    /// <summary>A flag comes down with what it stands on, and somebody who is jumping for joy as soon as it has landed.</summary>
    async Task Sink(Thing guest)
    {
        const int step = 12, deepest = 40, widest = 10;      // steps
        await Until(() => guest.Position == guest.Rest);
        var foot = FootOf(guest);
        var ways = from down in Enumerable.Range(0, deepest) from aside in Enumerable.Range(-widest, 2 * widest + 1) orderby down + 2 * Math.Abs(aside) select new Vector2(aside, -down) * step;
        var way = ways.Where(way => bites.Covers(foot + way)).FirstOrDefault(new Vector2(0, MathF.Min(0, ground - guest.ToScene(guest.Outline().Low).Y)));
        if (way != default) Alongside(guest.MoveToPlace(guest.Place + way, 0.3f, ease: Ease.In));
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
