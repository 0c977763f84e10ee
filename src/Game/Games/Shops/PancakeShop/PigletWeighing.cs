namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet sits on the scale already, and has to make way again and again.</summary>
sealed class PigletWeighing : Weighing
{
    readonly Rider rider;

    public PigletWeighing(PancakeShopGame game) : base(game, game.Trolley) =>
        (rider, Balance) = (game.Rider, new(this, -20, -215, 560) { Thumped = article => rider!.Fly(article, article.Goods.Weight) });

    protected override WeighingScale Balance { get; }

    protected override void Arrive() => rider.SitOn(Balance);
}
