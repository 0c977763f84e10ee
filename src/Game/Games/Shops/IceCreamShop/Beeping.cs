namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// There is no scanner at a market, but there are long ears. The dustbin plays keepy-uppy with what was bought, one thing after the other. The child hits it
/// in the air: off it flies between the ears, beep, and on to the sundae.
/// </summary>
sealed class Beeping : Checkout
{
    const float High = 190, Beat = 1.3f;            // how high a thing is sent up, and for how long
    static readonly Vector2 lid = new(-410, 235);    // where it comes down again
    readonly IceCreamShopGame game;
    readonly Image spark;
    Article? tossed;
    float flight;                                    // how much of it is over
    int beeps;

    public Beeping(IceCreamShopGame game) : base(game)
    {
        this.game = game;
        Till = new(this, 430, -405, 380, new(Kit.Shop.Pictures.PricePlate, 0, 0.115f, Palette.Red.Line, -0.2f)) { Order = 5 };
        spark = new(game.Guest, Pictures.Spark, 12, 208, 190, order: 3) { Opacity = 0, LetsPressesThrough = true };
    }

    protected override Till Till { get; }
    protected override Sound Words => Voices.ScoopIt;

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        game.Backdrop = Pictures.MarketEvening;
        Stand(pipkin: -740, guest: -130);
        Alongside(Game.Guest.Enter());
        Alongside(game.Dustbin.LookOut(game.BehindCounter, lid.X, -220));
        Alongside(Trolley.RollTo(this, -540, -465));
        Alongside(Fetch(430, -315, 1.2f));
        Alongside(Game.Pipkin.Says("Scoop it!", Words));
    }

    /// <summary>The next one hops out of the cart.</summary>
    protected override IEnumerable<Article> Near(IReadOnlyList<Article> left)
    {
        (tossed, flight) = (left[0], 0);
        Trolley.Unload(tossed);
        tossed.PutOn(this);
        tossed.Order = 4;
        _ = new Around(tossed, 0, new(190), order: -1);         // it isn't easy to hit
        tossed.ScaleTo(0.85f, 0.3f);
        tossed.JumpTo(lid, 200, 0.35f, turn: 360);
        return [tossed];
    }

    protected override Invitation<Thing> Chosen(Choice<Thing> articles) => Any(articles.Pressed(), articles.MeantBy(game.Dustbin, Trolley));

    protected override async Task Scan(Article article)
    {
        tossed = null;
        await article.JumpTo(ToLocal(spark.Place), 120, 0.35f, turn: 360);
        spark.Opacity = 1;
        spark.FadeTo(0, 0.5f);
        Game.PlayNote(Effects.ScannerBeep, beeps++);
        Game.Guest.Smile();
        game.Dustbin.HearBeep(Game.Guest);
        await article.Squash(0.1f, 0.1f);
    }

    protected override Task Keep(Article article) => game.Sundae.Take(article);

    protected override void Advance(float seconds)
    {
        if (tossed is not { IsJumping: false }) return;
        if (flight == 0) game.Dustbin.Toss();
        flight = MathF.Min(1, flight + seconds / Beat);
        tossed.Position = lid + new Vector2(0, 4 * High * flight * (1 - flight));
        tossed.Turn = 360 * flight;
        if (flight == 1) flight = 0;
    }
}
