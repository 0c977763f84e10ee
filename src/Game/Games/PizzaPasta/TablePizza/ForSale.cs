namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Things to choose from. The last two are behind padlocks that coins open for good.</summary>
sealed class ForSale
{
    readonly App app;
    readonly Padlocks padlocks;
    readonly Item[] goods;
    readonly Dictionary<Item, (int Number, Image Padlock)> locked = [];

    public ForSale(App app, Item[] goods, int firstLock)
    {
        (this.app, this.goods, padlocks) = (app, goods, new(app.Backstage));
        for (var i = 0; i < 2; i++)
        {
            if (padlocks.IsOpen(firstLock + i)) continue;
            var item = goods[^(2 - i)];
            locked[item] = (firstLock + i, new(item, Interface.PadlockClosed, 0, 0, 0.4f * item.Width, order: 9) { LetsPressesThrough = true });
        }
    }

    public IEnumerable<Item> Free => goods.Where(item => !locked.ContainsKey(item));

    /// <summary>From now on the child may pay for what is locked.</summary>
    public Standing Opens() => Allow(OneOf(locked.Keys).Pressed().TakesBack(), Sell);

    async Task Sell(Item item)
    {
        var (number, padlock) = locked[item];
        await app.Loop.Open(new PadlockBoard(padlocks, number, item.Picture));
        if (!padlocks.IsOpen(number)) return;
        locked.Remove(item);
        padlock.Remove();
        await item.Hop();
    }
}
