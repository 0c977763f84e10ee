namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>
/// Nobody eats who has a face. The sandwich is a friend who hands round small ones, and takes one itself when the child taps it. But what it wears is salad,
/// and soon it stands there as it was baked.
/// </summary>
sealed class Buffet(Item dish, Beauty host) : Tasting
{
    readonly List<Item> snacks = [.. ServeOn(dish, -215)];
    int more = 2, meals;

    /// <summary>What it hands round.</summary>
    public static Picture[] Menu { get; } = [Small(Mains.LayerTomato), Small(Mains.LayerCheese), Small(Mains.LayerCucumber)];

    /// <summary>One of each, side by side.</summary>
    public static IEnumerable<Item> ServeOn(Item dish, float y) => Menu.Zip([-1, 0, 1], (small, x) => Snack(dish, small, new(225 * x, 40 * x * x + y)));

    static Item Snack(Item dish, Picture small, Vector2 place) => new(dish, small, place.X, place.Y, 180, order: 9);

    static Collage Small(Picture filling) => new($"small sandwich with {filling.Name}", new(440, 330),
        (Mains.LayerBread, 0, -90, 440), (Mains.LayerLettuce, 0, -40, 440), (filling, 0, 5, 440), (Mains.LayerBread, 0, 65, 440), (Vegetables.OliveGreen, 0, 125, 90));

    public override bool IsOver => snacks.Count == 0 && host.IsBare;

    public override Task Give(Character friend, Vector2? near)
    {
        if (!host.IsBare && (++meals % 3 != 0 || snacks.Count == 0)) return friend.Taste(host.Lose(near ?? friend.Place));
        if (snacks.MinBy(snack => Vector2.Distance(snack.Place, near ?? friend.Place)) is not { } snack) return host.Admire();
        snacks.Remove(snack);
        if (more-- > 0)                              // there is more where that came from
        {
            var next = Snack(dish, Menu[more % Menu.Length], snack.Rest);
            snacks.Add(next);
            Alongside(next.PopUp());
        }
        return near is { } place && host.Covers(place) && !snack.Covers(place) ? host.Eat(snack) : friend.Taste(snack);
    }
}
