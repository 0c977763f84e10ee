namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet sits on the scale already, and has to make way again and again.</summary>
sealed class PigletWeighing : Weighing
{
    readonly Rider Rider;

    public PigletWeighing(PancakeShopGame game) : base(game, game.Trolley)
    {
        Rider = game.Rider;
        game.Treat = Balance;
    }

    protected override void Arrive() => Rider.SitOn(Balance);
    protected override void Thumped(Article article) => Rider.Fly(article, article.Goods.Weight);
}
