namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>Whatever colours lips is tried on as soon as it has beeped.</summary>
sealed class Trying(LipstickShopGame game) : Checkout(game, game.Trolley)
{
    protected override Task Scanned(Article article) =>
        LipstickShopGame.ColourOf(article.Goods) is { } colour ? game.Kisses.Try(colour) : base.Scanned(article);
}
