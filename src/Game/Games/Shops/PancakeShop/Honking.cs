namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// The child turns the crank of the belt, and one thing after the other slides over the pane of glass. Its red light falls on the piglet's snout, which honks along,
/// the receipt grows longer and longer, and whatever has beeped becomes batter.
/// </summary>
sealed class Honking : Checkout
{
    const int Within = 4;                             // at a time
    const float Low = 0.6f;                          // what is lower in the bowl nobody sees
    readonly PancakeShopGame game;
    readonly Belt belt;
    readonly Wheel crank;
    readonly Image beam;
    readonly LongReceipt receipt;
    readonly Content batter;
    readonly Image whisk;
    int all, left, poured;

    public Honking(PancakeShopGame game) : base(game, Backgrounds.Checkout)
    {
        this.game = game;
        Till = new(this, -40, 65, 440);
        TillTable.Lay(this);
        belt = new(this);
        crank = new(this, PancakeShop.Pictures.Crank, 330, -395, 210);
        beam = new(this, Pictures.Beam, 265, -130, 250, order: 3) { Opacity = 0, LetsPressesThrough = true };
        receipt = new(game.Guest);
        batter = game.Bowl.Fill(Vessels.BowlFillBatter);
        batter.StandAt(Low);
        whisk = new(game.Bowl.Inside, Vessels.Whisk, 60, 125, 110, Layers.Falling) { Turn = 20, LetsPressesThrough = true };
    }

    protected override Till Till { get; }
    /// <summary>A snout like that has to be seen from near.</summary>
    protected internal override View View { get; } = View.Usual with { Friend = 1.35f };

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        const float away = -1200, foot = -250;
        all = left = articles.Count;
        foreach (var article in articles)
        {
            Trolley.Unload(article);
            article.PutOn(this, away, foot + article.Height / 2);
            (article.Scale, article.Turn, article.Order) = (Vector2.One, 0, 1);
        }
        foreach (var (friend, x) in new[] { (Game.Pipkin, -500f), (Game.Guest, 450) })
        {
            friend.PutOn(this);
            (friend.Order, friend.Position) = (Layers.Friends, new(x, friend.HeightAt(View, View.Friend)));
            friend.ScaleTo(View.Friend, 0);
        }
        Alongside(Game.Guest.Enter());
        game.Bowl.PutOn(this, 690, -245);
        Alongside(game.Bowl.Enter());
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt));
    }

    /// <summary>Who goes on at once doesn't see the last of it.</summary>
    protected internal override void TidyUp() => receipt.Remove();

    /// <summary>They move up.</summary>
    protected override IEnumerable<Article> Near(IReadOnlyList<Article> left)
    {
        belt.Run();
        Article[] near = [.. left.Take(Within)];
        foreach (var (i, article) in near.Index()) article.SlideTo(Belt.PlaceOf(i), 0.35f);
        return near;
    }

    protected override Invitation<Thing> Chosen(Choice<Thing> articles) => crank.Turned(way: 560);       // once round, so each honk is heard

    protected override async Task Scan(Article article)
    {
        article.Order = 2;
        crank.Push();
        await article.SlideTo(beam.Position.X, 0.25f, ease: Ease.In);
        beam.Opacity = 1;
        beam.FadeTo(0, 0.5f);
        Game.PlayNote(Effects.ScannerBeep, all - left);
        game.Snout.Honk(Palette.Red);
        receipt.Grow(article.Picture);
        if (--left == 0) Alongside(receipt.Tear());
        await article.Squash(0.1f, 0.1f);
    }

    /// <summary>Head over heels into the bowl: it rises, gurgles, and whisks itself.</summary>
    protected override async Task Keep(Article article)
    {
        var bowl = game.Bowl;
        await article.JumpOnto(bowl.Inside, bowl.Middle.X, bowl.Middle.Y + 60, 0.7f, height: 130);
        Play(Effects.ButterPlop);
        article.ScaleTo(0, 0.25f);
        await article.MoveTo(bowl.Middle, 0.25f).AndGone();
        Game.PlayNote(Effects.Bubble, ++poured);
        batter.StandAt(Low + (1 - Low) * poured / all);
        whisk.Wobble(25, 0.6f);
        bowl.Wobble(4, 0.4f);
    }
}
