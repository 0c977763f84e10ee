namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>
/// Nobody eats who has a face. The sandwich wants to be combed, and what comes off is salad for its friends. It hands round small ones, too, and takes one itself when the
/// child taps it. Soon it stands there as it was baked.
/// </summary>
sealed class Buffet : Leading
{
    const float Stroke = 210, Stuck = -24;
    static readonly Vector2 rest = new(140, 438);    // of the comb: in its hair
    readonly Item dish;
    readonly Beauty host;
    readonly Image comb;
    readonly List<Item> snacks;
    int more = 2, meals;

    public Buffet(Item dish, Beauty host)
    {
        (this.dish, this.host, snacks) = (dish, host, [.. ServeOn(dish, -215)]);
        comb = new(dish.Scene, Pictures.Comb, rest.X, rest.Y, 175, Layers.Controls - 2) { Turn = Stuck, LetsPressesThrough = true, IsVisible = false };
        Alongside(comb.PopUp());
    }

    static Picture[] Menu { get; } = [Small(Mains.LayerTomato), Small(Mains.LayerCheese), Small(Mains.LayerCucumber)];

    /// <summary>One of each, side by side.</summary>
    static IEnumerable<Item> ServeOn(Item dish, float y) => Menu.Zip([-1, 0, 1], (small, x) => Snack(dish, small, new(265 * x, 40 * x * x + y)));

    static Item Snack(Item dish, Picture small, Vector2 place) => new(dish, small, place.X, place.Y, 262, order: 9);

    static Collage Small(Picture filling) => new($"small sandwich with {filling.Name}", new(440, 330),
        (Mains.LayerBread, 0, -90, 440), (Mains.LayerLettuce, 0, -40, 440), (filling, 0, 5, 440), (Mains.LayerBread, 0, 65, 440), (Vegetables.OliveGreen, 0, 125, 90));

    public override bool IsOver => snacks.Count == 0 && host.IsBare;
    protected override Vector2[] Way => [.. new Vector2[] { new(-150, 190), new(-130, -60), new(120, 190), new(140, -60) }.Select(place => host.Place + place)];

    protected override bool Lead(Vector2 finger)
    {
        comb.Turn = Math.Clamp(0.15f * (finger.X - host.Place.X), -40, 40);
        comb.Position = finger;
        return HasGone(Stroke);
    }

    protected override void Rest()
    {
        if (!IsLed) return;
        comb.TurnTo(Stuck, 0.3f);
        comb.MoveTo(rest, 0.3f);
    }

    public override Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return Task.CompletedTask;
        comb.Wobble(14, 0.3f);
        if (!host.IsBare && (++meals % 3 != 0 || snacks.Count == 0)) return friend.Taste(host.Lose(near ?? friend.Place));
        if (snacks.MinBy(snack => Vector2.Distance(snack.Place, near ?? friend.Place)) is not { } snack) return host.Admire();
        snacks.Remove(snack);
        if (more-- > 0)                              // there is more where that came from
        {
            var next = Snack(dish, Menu[more % Menu.Length], snack.Rest);
            snacks.Add(next);
            Alongside(next.PopUp());
        }
        if (IsOver) Alongside(comb.HopOff());
        return near is { } place && host.Covers(place) && !snack.Covers(place) ? host.Eat(snack) : friend.Taste(snack);
    }
}
