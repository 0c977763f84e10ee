namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Long shelves with all that pancakes need. The piglet flies after the finger under his umbrella, and catches what he wishes, with each list in another way.</summary>
sealed class Shelves(PancakeShopGame game, Goods[][] lists) : Shopping(game, lists, [.. Places()], 185, plates: (37, 130), Backgrounds.SupermarketShelf, others)
{
    static readonly Goods[] others = [new(Pantry.MustardBottle, Voices.Mustard, 2), new(Vegetables.Cucumber, Voices.Cucumber, 3)];
    IEnumerable<Article> wanted = [];

    /// <summary>Fewer on each board, the nearer the trolley is. The uppermost begins beside the buttons.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in new[] { (Count: 6, Left: -610f, Gap: 160), (5, -800, 150), (4, -800, 150) }.Index()
        from column in Enumerable.Range(0, row.Item.Count)
        select (row.Item.Left + row.Item.Gap * column, 230f - 295 * row.Index);

    protected override async Task Arrive()
    {
        Wishes.PutOn(this, 555, 230);
        Game.Pipkin.PutOn(this, 425, -314);
        _ = new Image(this, Interface.Shadow, 425, -522, 330, Layers.Friends - 1) { LetsPressesThrough = true };
        game.Rider.Sit(this, 710, -400);
        game.Rider.TakeOff();
        Allow(OneOf(Articles.Where(article => article.Parent == this && !wanted.Contains(article))).Played().TakesBack(), article =>
        {
            article.Wobble();
            Game.Pipkin.ShakeHead();
            Wishes.Remind();
        });
        await Trolley.RollTo(this, 60, -530);
    }

    protected override Invitation<Article> Chosen(Choice<Article> wanted)
    {
        this.wanted = wanted.Things;
        return wanted.Played();
    }

    protected override Task Load(Article article) => game.Rider.Catch(article);

    /// <summary>All that falls into the trolley, and that bumps Pipkin.</summary>
    protected override void Served(int listsLeft)
    {
        foreach (var article in game.Rider.Unload()) Alongside(Trolley.Load(article));
        Game.Pipkin.Shake(14, 0.6f);
        if (listsLeft == 0) game.Rider.FlyAhead();             // to the scale, and out of the way on
    }
}
