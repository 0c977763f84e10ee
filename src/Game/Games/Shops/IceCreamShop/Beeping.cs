namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>Behind the belt a lid claps to the beat of the scanner.</summary>
sealed class Beeping(IceCreamShopGame game) : Checkout(game, game.Trolley)
{
    protected override Task Steps()
    {
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -690));
        return base.Steps();
    }

    protected override Task Scanned(Article article)
    {
        game.Dustbin.HearBeep(game.Guest);
        return base.Scanned(article);
    }
}
