namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>The customer shops for her ice cream at the stall. Somebody peeps out behind it.</summary>
sealed class Stall(IceCreamShopGame game, Goods[][] lists) : SmallShop(game, lists, 135)
{
    protected override Task Arrive()
    {
        Alongside(Game.Pipkin.Says("Let's go\nshopping!", Voices.LetsGoShopping, side: -1));
        return base.Arrive();
    }

    protected override void Served(int listsLeft)
    {
        if (listsLeft > 0) Alongside(game.Dustbin.Peep(game.BehindCounter, 370));
        Alongside(listsLeft > 0 ? Game.Pipkin.Says("Pick these!", Voices.PickThese, side: -1) : Game.Pipkin.Says("Great\nshopping!", Voices.GreatShopping, side: -1));
    }
}
