namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>Things to choose from. The last two are behind padlocks that coins open for good.</summary>
sealed class ForSale
{
    readonly Game game;
    readonly Padlocks padlocks;
    readonly Item[] goods;
    readonly Dictionary<Item, (int Number, Image Padlock)> locked = [];

    public ForSale(Game game, Item[] goods, int firstLock)
    {
        (this.game, this.goods, padlocks) = (game, goods, new(game.App.Backstage));
        for (var i = 0; i < 2; i++)
        {
            if (padlocks.IsOpen(firstLock + i)) continue;
            var item = goods[^(2 - i)];
            locked[item] = (firstLock + i, new(item, Interface.PadlockClosed, 0, 0, 0.4f * item.Width, order: 9) { LetsPressesThrough = true });
        }
    }

    /// <summary>Its number among all of them.</summary>
    public int Chosen { get; private set; } = -1;
    /// <summary>What else that changes.</summary>
    public Action<int> Shows { get; init; } = static _ => { };

    /// <summary>The child pays for what is locked, chooses, and may change its mind as long as this is open.</summary>
    /// <param name="goal">What is carried there is chosen, too.</param>
    public async Task<Standing> Choose(Thing? goal = null)
    {
        Allow(OneOf(locked.Keys).Pressed().TakesBack(), Sell);
        var pressed = OneOf(Free).Pressed().Saying(Voices.ChooseOne);
        Mark(await (goal is null ? pressed : Any(pressed, OneOf(Free).DroppedOn(goal).TakesBack())));
        return Allow(OneOf(Free).Pressed().TakesBack(), Mark);
    }

    IEnumerable<Item> Free => goods.Where((item, i) => i != Chosen && !locked.ContainsKey(item));

    void Mark(Item item)
    {
        Chosen = Array.IndexOf(goods, item);
        foreach (var other in goods) other.ScaleTo(other == item ? 1.3f : 0.85f, 0.3f, ease: Ease.Back);
        item.Hop();
        Shows(Chosen);
        game.Celebration.Burst(item.Place);
    }

    async Task Sell(Item item)
    {
        var (number, padlock) = locked[item];
        await game.App.Loop.Open(new PadlockBoard(padlocks, number, item.Picture));
        if (!padlocks.IsOpen(number)) return;
        locked.Remove(item);
        padlock.Remove();
        await item.Hop();
    }
}
