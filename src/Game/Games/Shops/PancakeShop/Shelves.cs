namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Long shelves with all that pancakes need. Pipkin pushes the trolley, and the piglet sits in a basket and wishes.</summary>
sealed class Shelves : Shopping
{
    readonly Rider Rider;

    public Shelves(PancakeShopGame game, Goods[][] lists)
        : base(game, game.Trolley, new(game, 500, 230, 430), lists, [.. Places()], 185, Backgrounds.SupermarketShelf) => Rider = game.Rider;

    /// <summary>Five on the upper board, four on each of the others.</summary>
    static IEnumerable<(float, float)> Places() =>
        from place in Enumerable.Range(0, 13)
        let row = place == 12 ? 0 : place / 4
        let column = place == 12 ? 4 : place % 4
        select (-775f + 180 * column, 214f - 310 * row);

    protected override async Task Arrive()
    {
        Game.Pipkin.PutOn(this, 365, -340);
        Rider.Sit(this, 625, -390, scale: 1.35f);
        await Trolley.RollTo(this, 45, -285);
    }
}
