namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>The frog holds the scanner, and a finger runs along all that lies there. Whatever colours lips is tried on as soon as it has beeped.</summary>
sealed class Trying(LipstickShopGame game) : Panel<LipstickShopGame>(game)
{
    protected override async Task Steps()
    {
        const float middle = -190, room = 1320, most = 200, foot = -420;
        var trolley = Game.Trolley;
        var articles = trolley.Articles.ToArray();
        var each = MathF.Min(most, room / articles.Length);
        foreach (var (i, article) in articles.Index())
        {
            trolley.Unload(article);
            (article.Scale, article.Turn, article.Order) = (new(MathF.Min(1, each / 180)), 0, 1);
            article.PutOn(this, middle + (i - (articles.Length - 1) / 2f) * each, foot + article.Scale.Y * article.Height / 2);
        }
        ComeLater(articles);
        var till = new Till(this, -45, 65, 450);
        var arm = Game.Guest.Left;
        var scanner = Passing(new Scanner(arm.Paw, -75, 20, 220) { Turn = 35, Order = -1 });
        arm.IsClosed = true;
        Game.Pipkin.PutOn(this, -430, 150);
        Game.Guest.PutOn(this, 530, 150);
        Game.Guest.Scale = Vector2.One;              // he comes from the shelf
        Alongside(arm.Raise(-175, -70));
        Alongside(trolley.RollTo(this, 720, -395));
        Alongside(Enter(articles));
        Alongside(Game.Guest.Says("Scan it!", Voices.ScanIt));
        await Each<Thing>(articles, left => OneOf(left).Played().Saying(Voices.ScanIt).Quietly(left.Count < articles.Length), thing => Buy((Article)thing));
        arm.IsClosed = false;
        Alongside(arm.DrawBack());
        await Next(trolley);

        async Task Buy(Article article)
        {
            await scanner.Read(article);
            var joy = LipstickShopGame.ColourOf(article.Goods) is { } colour ? Game.Kisses.Try(colour) : Task.CompletedTask;
            var sum = till.Add(article.Goods.Price, article.ToScene(0, article.Height / 2 + 50));
            await trolley.Load(article);
            await Task.WhenAll(joy, sum);
        }
    }
}
