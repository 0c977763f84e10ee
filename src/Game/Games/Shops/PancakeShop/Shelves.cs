namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Long shelves with all that pancakes need. Pipkin pushes the trolley, and the piglet sits in a basket and wishes.</summary>
sealed class Shelves(PancakeShopGame game, Goods[][] lists) : Shopping(game, lists, [.. Places()], 205, plates: (37, 130), Backgrounds.SupermarketShelf)
{
    /// <summary>Fewer on each board, the nearer the trolley is.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in new[] { 6, 4, 3 }.Index()
        from column in Enumerable.Range(0, row.Item)
        select (-720f + 180 * column, 230f - 295 * row.Index);

    protected override async Task Arrive()
    {
        Wishes.PutOn(this, 500, 230);
        Game.Pipkin.PutOn(this, 345, -314);
        _ = new Image(this, Interface.Shadow, 345, -522, 330, Layers.Friends - 1) { LetsPressesThrough = true };
        game.Rider.Sit(this, 630, -400, scale: 1.2f);
        await Trolley.RollTo(this, -20, -285);
    }

    /// <summary>It bumps Pipkin, and Pipkin bumps the basket.</summary>
    protected override void Loaded()
    {
        Game.Pipkin.Shake(14, 0.3f);
        game.Rider.Roll();
    }

    protected override void Served(int listsLeft)
    {
        if (listsLeft == 1) Alongside(game.Rider.Travel());
        if (listsLeft == 0) game.Rider.RollAhead();            // to the scale, and out of the way on
    }
}
