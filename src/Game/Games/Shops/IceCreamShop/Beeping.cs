namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// There is no scanner at a market, but there are long ears. The child rocks the cart: with each jolt something leaps out and between them,
/// beep, and goes on the sundae. Behind the counter a lid claps to the beat.
/// </summary>
sealed class Beeping : Checkout
{
    readonly IceCreamShopGame game;
    readonly Image spark;
    int beeps;

    public Beeping(IceCreamShopGame game) : base(game)
    {
        this.game = game;
        Till = new(this, 765, 92, 330, new(Pictures.Blackboard, 0.11f, 0.09f, Palette.White.Base, -0.42f));
        spark = new(game.Guest, Pictures.Spark, 12, 208, 190, order: 3) { Opacity = 0, LetsPressesThrough = true };
    }

    protected override Till Till { get; }

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        game.Market = Pictures.MarketEvening;
        Stand(pipkin: -740, guest: -70);
        Alongside(Game.Guest.Enter());
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -410));
        Alongside(Trolley.RollTo(this, -540, -465));
        Alongside(Fetch(365, -290, 0.85f));
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt));
    }

    protected override Invitation<Thing> Chosen(Choice<Thing> articles) =>
        Trolley.RubbedOn(Trolley, 160, part => Trolley.Turn = 5 * MathF.Sin(part * MathF.Tau)).Saying(Voices.ShakeIt).ShownAtOnce();

    protected override async Task Scan(Article article)
    {
        Trolley.Unload(article);
        article.PutOn(this);
        article.Order = 4;
        article.ScaleTo(0.75f, 0.3f);
        await article.JumpTo(ToLocal(spark.Place), 120, 0.35f, turn: 360);
        spark.Opacity = 1;
        spark.FadeTo(0, 0.5f);
        Game.PlayNote(Effects.ScannerBeep, beeps++);
        Game.Guest.Smile();
        game.Dustbin.HearBeep(Game.Guest);
        await article.Squash(0.1f, 0.1f);
    }

    protected override Task Keep(Article article) => game.Sundae.Take(article);
}
