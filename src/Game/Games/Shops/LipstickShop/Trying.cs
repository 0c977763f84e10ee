namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>With a hair dryer the child blows all that lies there past the frog's face and into the trolley, one by one or in one go. What colours lips stays on his.</summary>
sealed class Trying(LipstickShopGame game) : Panel<LipstickShopGame>(game)
{
    /// <summary>Lips have to be seen from near.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        const float middle = -110, room = 880, most = 220, foot = -490, size = 1.33f;
        Game.Backdrop = Pictures.LilyPondEvening;
        var trolley = Game.Trolley;
        trolley.Scale = new(1);
        var articles = trolley.Articles.ToArray();
        var each = MathF.Min(most, room / articles.Length);
        foreach (var (i, article) in articles.Index())
        {
            trolley.Unload(article);
            (article.Scale, article.Turn, article.Order) = (new(MathF.Min(1.4f, each / 155)), 0, 1);
            article.PutOn(this, middle + (i - (articles.Length - 1) / 2f) * each, foot + article.Scale.Y * article.Height / 2);
        }
        ComeLater(articles);
        var till = new Till(this, -20, -40, 470, new(Pictures.JewelBox, 0.25f, 0.056f, Palette.Plum.Line, -0.335f));
        var dryer = new Item(this, Appliances.HairDryer, -790, -370, 300) { Scale = new(-1, 1) };       // it blows to the right
        _ = new Follower(dryer, new(-190, 30));
        var beeps = 0;
        foreach (var (friend, x) in new[] { (Game.Pipkin, -555f), (Game.Guest, 490) })
        {
            friend.ScaleTo(size, 0);                 // there has to be room for a crown, and for the bag
            friend.MoveTo(x, friend.HeightAt(View, size), 0);
        }
        Alongside(trolley.RollTo(this, 690, -420));
        Alongside(Enter(articles));
        Alongside(Game.Pipkin.Says("Make it\npretty!", Voices.MakeItPretty, side: 1));
        await Each<Thing>(articles, left => OneOf(left).Played().Saying(Voices.MakeItPretty).Quietly(left.Count < articles.Length), thing => Buy((Article)thing));
        await Next(trolley);

        async Task Buy(Article article)
        {
            Game.PlayNote(Effects.ScannerBeep, beeps++);
            Play(Effects.WhooshOut, speed: 1.4f);
            dryer.Punch();
            article.Order = 2;
            await article.JumpTo(ToLocal(Game.Guest.Mouth) - new Vector2(190, 190), 60, 0.35f, turn: 360);      // his lips stay to be seen
            Game.Guest.Squash(-0.1f);                // it takes his breath away
            var joy = LipstickShopGame.ColourOf(article.Goods) is { } colour ? Game.Kisses.Try(colour) : Slip(article.Goods);
            var sum = till.Add(article.Goods.Price, Game.Guest.Mouth + new Vector2(-260, 40));      // beside his face nothing covers it
            await trolley.Load(article);
            await Task.WhenAll(joy, sum);
        }
    }

    /// <summary>What has no colour is slippery: with oil the crown slides over his eyes, and with glycerine he slides along the counter.</summary>
    async Task Slip(Goods goods)
    {
        Play(Effects.Whee, speed: 1.4f);
        await (goods.Picture == Pantry.OilBottle ? Game.Crown.Hop(-120, 1.1f) : Game.Guest.Dodge(-240, 1.1f));
    }
}
