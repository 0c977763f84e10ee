namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Nobody eats who has a face. The sandwich is a friend who hands round small ones, and takes one itself when the child taps it.</summary>
sealed class Buffet : Tasting
{
    static readonly Picture[] kinds = [Small(Mains.LayerTomato), Small(Mains.LayerCucumber), Small(Mains.LayerCheese), Small(Mains.LayerPepper), Small(Mains.LayerChili)];
    readonly Item dish;
    readonly Beauty host;
    readonly Image?[] snacks = new Image?[kinds.Length];

    public Buffet(Item dish, Beauty host)
    {
        (this.dish, this.host) = (dish, host);
        for (var i = 0; i < kinds.Length; i++) Lay(i);
    }

    static Collage Small(Picture filling) => new($"small sandwich with {filling.Name}", new(440, 330),
        (Mains.LayerToast, 0, -90, 440), (Mains.LayerLettuce, 0, -40, 440), (filling, 0, 5, 440), (Mains.LayerToast, 0, 65, 440), (Vegetables.OliveGreen, 0, 125, 90));

    void Lay(int i)
    {
        var aside = i - (kinds.Length - 1) / 2f;
        snacks[i] = new(dish, kinds[i], 163 * aside, 14 * aside * aside - 52, 168, order: 9);
        Alongside(snacks[i]!.PopUp());
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        var i = Enumerable.Range(0, kinds.Length).Where(i => snacks[i] is not null).MinBy(i => Vector2.Distance(snacks[i]!.Place, near ?? friend.Place));
        if (snacks[i] is not { } snack) return;
        snacks[i] = null;
        Alongside(Refill(i));
        await (near is { } place && host.Covers(place) && !snack.Covers(place) ? host.Eat(snack) : friend.Taste(snack));
    }

    async Task Refill(int i)
    {
        await After(1);
        Lay(i);
    }
}
