namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Each key and each coin print a slip of paper, and somebody beside the cashier finds out what it likes to eat.</summary>
sealed class PaperFeast(IceCreamShopGame game) : ShopPayment(game)
{
    protected override Task Steps()
    {
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -45));
        Game.Dish.Scale = new(0.48f);                // the cashier looks over it
        return base.Steps();
    }

    protected override void Rings(Palette colour) => Alongside(game.Dustbin.Try(new Image(this, Interface.Receipt, 560, 190, 90, order: 5)));
}
