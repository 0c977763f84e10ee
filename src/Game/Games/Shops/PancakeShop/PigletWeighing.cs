namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet sits on the scale already, and has to make way again and again.</summary>
sealed class PigletWeighing(PancakeShopGame game) : Weighing(game, game.Trolley)
{
    protected override void Arrive() => game.Rider.SitOn(Balance);

    protected override void Thumped(Article article) => game.Rider.Fly(article, article.Goods.Weight);
}
