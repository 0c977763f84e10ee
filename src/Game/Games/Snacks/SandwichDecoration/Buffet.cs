namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Nobody eats who has a face. The sandwich is a friend who hands round small ones, and takes one itself when the child taps it.</summary>
sealed class Buffet(Item dish, Beauty host) : Tasting
{
    static readonly Picture[] fillings = [Mains.LayerTomato, Mains.LayerCucumber, Mains.LayerCheese, Mains.LayerPepper, Mains.LayerChili];
    readonly Supply[] snacks = [.. fillings.Zip([-2, -1, 0, 1, 2], (filling, x) =>
        new Supply(dish, Small(filling), 152 * x, 13 * x * x - 50, 205, Interface.Shadow) { Order = 9 })];

    static Collage Small(Picture filling) => new($"small sandwich with {filling.Name}", new(440, 330),
        (Mains.LayerToast, 0, -90, 440), (Mains.LayerLettuce, 0, -40, 440), (filling, 0, 5, 440), (Mains.LayerToast, 0, 65, 440), (Vegetables.OliveGreen, 0, 125, 90));

    public override Task Give(Character friend, Vector2? near)
    {
        var slot = snacks.MinBy(slot => Vector2.Distance(slot.Place, near ?? friend.Place))!;
        var snack = slot.Ready;
        slot.Refill();
        return near is { } place && host.Covers(place) && !slot.Covers(place) ? host.Eat(snack) : friend.Taste(snack);
    }
}
