namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// The scanner comes to the finger, and that runs along all that lies there. Its red light falls on the piglet's snout, which honks along, the
/// receipt grows longer and longer, and whatever has beeped becomes batter.
/// </summary>
sealed class Honking : Checkout
{
    const int Within = 4;                             // at a time
    const float Low = 0.6f;                          // what is lower in the bowl nobody sees
    readonly PancakeShopGame game;
    readonly Scanner scanner;
    readonly LongReceipt receipt;
    Article[] near = [];
    readonly Content batter;
    readonly Image whisk;
    int all, left, poured;

    public Honking(PancakeShopGame game) : base(game, Backgrounds.Checkout)
    {
        this.game = game;
        Till = new(this, 90, 65, 470);
        TillTable.Lay(this);
        scanner = new(this, 300, -230, 300);
        receipt = new(game.Guest);
        _ = new Follower(scanner, new(105, 0));
        batter = game.Bowl.Fill(Vessels.BowlFillBatter);
        batter.StandAt(Low);
        whisk = new(game.Bowl.Inside, Vessels.Whisk, 60, 150, 110, Layers.Falling) { Turn = 200, LetsPressesThrough = true };
    }

    protected override Till Till { get; }

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        const float away = -1200, foot = -205;
        all = left = articles.Count;
        foreach (var article in articles)
        {
            Trolley.Unload(article);
            article.PutOn(this, away, foot + article.Height / 2);
            (article.Scale, article.Turn, article.Order) = (Vector2.One, 0, 1);
        }
        Game.Pipkin.PutOn(this, -330, 150);
        Game.Guest.PutOn(this, 475, 150);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) (friend.Scale, friend.Order) = (Vector2.One, Layers.Friends);
        Alongside(Game.Guest.Enter());
        game.Bowl.PutOn(this, 705, -300);
        Alongside(game.Bowl.Enter());
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt, side: -1));
    }

    /// <summary>The next ones come only when all of these are gone.</summary>
    protected override IEnumerable<Article> Near(IReadOnlyList<Article> left)
    {
        if (near.Intersect(left).Any()) return near.Intersect(left);
        Play(Effects.WhooshIn);
        near = [.. left.Take(Within)];
        foreach (var (i, article) in near.Index()) article.SlideTo(-30 - 240 * i);
        return near;
    }

    protected override Invitation<Thing> Chosen(Choice<Thing> articles) => articles.Played();

    protected override async Task Scan(Article article)
    {
        var beep = scanner.Beep(article);
        game.Snout.Honk(Palette.Red);
        receipt.Grow(article.Picture);
        if (--left == 0) Alongside(receipt.Tear());
        await beep;
    }

    /// <summary>Head over heels into the bowl: it rises, gurgles, and whisks itself.</summary>
    protected override async Task Keep(Article article)
    {
        var bowl = game.Bowl;
        await article.JumpOnto(bowl.Inside, bowl.Middle.X, bowl.Middle.Y + 60, 0.7f, height: 260);
        Play(Effects.ButterPlop);
        article.ScaleTo(0, 0.25f);
        await article.MoveTo(bowl.Middle, 0.25f).AndGone();
        Game.PlayNote(Effects.Bubble, ++poured);
        batter.StandAt(Low + (1 - Low) * poured / all);
        whisk.Wobble(25, 0.6f);
        bowl.Wobble(4, 0.4f);
    }
}
