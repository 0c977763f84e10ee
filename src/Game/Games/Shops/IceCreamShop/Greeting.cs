namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Beside the scale somebody is afraid of whatever thumps down there.</summary>
sealed class Greeting(IceCreamShopGame game) : Weighing(game, game.Trolley)
{
    protected override void Arrive()
    {
        base.Arrive();
        Alongside(game.Dustbin.LookOut(game.BehindCounter, 215));
    }

    protected override void Thumped(Article article) => Alongside(game.Dustbin.Greet(article.Goods.Weight));
}
