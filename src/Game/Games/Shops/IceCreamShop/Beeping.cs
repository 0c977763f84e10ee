namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>What has beeped goes on the sundae. Behind the belt a lid claps to the beat.</summary>
sealed class Beeping(IceCreamShopGame game) : Checkout(game, game.Trolley)
{
    protected override Task Steps()
    {
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -690));
        return base.Steps();
    }

    protected override Task Ready() => Fetch(725, -250, 0.56f);
    protected override Task Keep(Article article) => game.Sundae.Take(article);

    protected override Task Scanned(Article article)
    {
        game.Dustbin.HearBeep(game.Guest);
        return base.Scanned(article);
    }
}
