namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// With a hair dryer the child blows all that lies there past the frog's face and into the trolley, one by one or in one go. What colours lips stays on his, the mirror of
/// the till wants some, too, and where it lay a lily opens.
/// </summary>
sealed class Trying(LipstickShopGame game) : Panel<LipstickShopGame>(game)
{
    /// <summary>Lips have to be seen from near.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        const float middle = -110, room = 880, most = 220, foot = -470, size = 1.33f;
        Game.Backdrop = Pictures.LilyPondEvening;
        var trolley = Game.Trolley;
        trolley.Scale = new(1);
        var articles = trolley.Articles.ToArray();
        var leaves = new Dictionary<Thing, Image>();
        var each = MathF.Min(most, room / articles.Length);
        foreach (var (i, article) in articles.Index())
        {
            trolley.Unload(article);
            (article.Scale, article.Turn, article.Order) = (new(MathF.Min(1.4f, each / 155)), 0, 1);
            article.PutOn(this, middle + (i - (articles.Length - 1) / 2f) * each, foot + article.Scale.Y * article.Height / 2);
            leaves[article] = new(this, Pictures.Leaf, article.Position.X, foot + 32, 0.96f * each) { IsFixed = true };
        }
        ComeLater(articles);
        var till = new Till(this, -15, -25, 520, new(Pictures.JewelBox, -0.215f, 0.076f, Palette.Plum.Line, -0.335f));
        var face = new MirrorFace(this, till, articles.Length);
        var pad = new Image(this, Pictures.Leaf, -790, -435, 290);       // who touches the dryer touches this
        var dryer = new Item(this, Appliances.HairDryer, -790, -370, 300) { Scale = new(-1, 1) };       // it blows to the right
        _ = new Follower(dryer, new(-190, 30));
        var wind = new Particles(this, Sprays.Hearts with { Direction = 0, Spread = 35, Speed = (500, 1000), Gravity = 0, Life = (0.3f, 0.6f) }, order: 4);
        var beeps = 0;
        foreach (var (friend, x) in new[] { (Game.Pipkin, -555f), (Game.Guest, 490) })
        {
            friend.ScaleTo(size, 0);                 // there has to be room for a crown, and for the bag
            friend.MoveTo(x, friend.HeightAt(View, size), 0);
        }
        Alongside(trolley.RollTo(this, 690, -420));
        Alongside(Enter(articles));
        Alongside(Game.Pipkin.Says("Make it\npretty!", Voices.MakeItPretty, side: 1));
        await Each<Thing>(articles, left => Any(OneOf(left).Played(), OneOf(left).MeantBy(pad, till)).Saying(Voices.MakeItPretty).Quietly(left.Count < articles.Length),
            thing => Buy((Article)thing));
        await Next(trolley);

        async Task Buy(Article article)
        {
            Game.PlayNote(Effects.ScannerBeep, beeps++);
            Play(Effects.WhooshOut, speed: 1.4f);
            dryer.Punch();
            wind.Burst(9, article.Position - new Vector2(110, 0));
            var leaf = leaves[article];
            Alongside(new Image(leaf, Pictures.LilyBoat, 0, 0.1f * leaf.Width, 0.62f * leaf.Width, order: 1) { LetsPressesThrough = true }.PopUp());
            article.Order = 2;
            await article.JumpTo(ToLocal(Game.Guest.Mouth) - new Vector2(190, 190), 60, 0.35f, turn: 360);      // his lips stay to be seen
            Game.Guest.Squash(-0.1f);                // it takes his breath away
            Alongside(face.Paint(LipstickShopGame.ColourOf(article.Goods) ?? Palette.Pink));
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
