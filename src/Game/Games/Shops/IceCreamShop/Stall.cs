namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>The customer shops for her ice cream at the stall. Somebody peeps out behind it.</summary>
sealed class Stall(IceCreamShopGame game, Goods[][] lists) : SmallShop(game, lists, 135)
{
    int taken;

    protected override Task Arrive()
    {
        Alongside(Game.Pipkin.Says("Let's go\nshopping!", Voices.LetsGoShopping, side: -1));
        return base.Arrive();
    }

    /// <summary>She heads one of each list into her trolley.</summary>
    protected override async Task Take(Article article)
    {
        if (taken++ % 4 == 1)
        {
            article.IsOnTop = true;
            await article.JumpTo(article.Parent!.ToLocal(Game.Guest.Place + new Vector2(-40, 190)), 90, 0.4f, turn: -360);
            article.IsOnTop = false;
            Play(Effects.Boing);
            Game.Guest.Squash(0.12f);
        }
        await base.Take(article);
    }

    protected override void Served(int listsLeft)
    {
        if (listsLeft > 0) Alongside(game.Dustbin.Peep(game.BehindCounter, 370));
        Alongside(listsLeft > 0 ? Game.Pipkin.Says("Pick these!", Voices.PickThese, side: -1) : Game.Pipkin.Says("Great\nshopping!", Voices.GreatShopping, side: -1));
    }
}
