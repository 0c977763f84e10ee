namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>The customer shops for her ice cream at the stall. Somebody peeps out behind it.</summary>
sealed class Stall : Shopping
{
    readonly Dustbin Dustbin;
    readonly Crop BehindCounter;

    public Stall(IceCreamShopGame game, Goods[][] lists) : base(game, game.Trolley, new(game, 330, 330, 380), lists, [.. Places()], 135)
    {
        Dustbin = game.Dustbin;
        BehindCounter = new(game, 0, 243, 1920, 594, Layers.Friends - 1);
        _ = new Image(this, Appliances.ShopShelf, -440, -110, 680) { IsFixed = true };
    }

    /// <summary>Four on each of the three boards.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 3)
        from column in Enumerable.Range(0, 4)
        select (-650f + 140 * column, 30f - 189 * row);

    protected override async Task Arrive()
    {
        Alongside(Game.Pipkin.SlideTo(x: 40));
        Game.Guest.Position = new(690, 150);
        Alongside(Game.Guest.Enter(0.8f));
        await Trolley.RollTo(this, 600, -190);
    }

    protected override void Served(int listsLeft)
    {
        if (listsLeft > 0) Alongside(Dustbin.Peep(BehindCounter, 370));
    }
}
