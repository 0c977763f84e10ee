namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// The scanner comes to the finger, and that runs along all that lies there. Its red light falls on the piglet's snout, which honks along. And the
/// receipt grows longer and longer.
/// </summary>
sealed class Honking : Checkout
{
    const int Seen = 4;                              // at a time
    readonly PancakeShopGame game;
    readonly Scanner scanner;
    readonly LongReceipt receipt;
    Article[] near = [];
    int left;

    public Honking(PancakeShopGame game) : base(game, Backgrounds.Checkout)
    {
        this.game = game;
        Till = new(this, 90, 65, 470);
        TillTable.Lay(this);
        scanner = new(this, 300, -230, 300);
        receipt = new(game.Guest);
        _ = new Follower(scanner, new(105, 0));
    }

    protected override Till Till { get; }

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        const float away = -1200, foot = -205;
        left = articles.Count;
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
        Alongside(Trolley.RollTo(this, 705, -455));
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt, side: -1));
    }

    /// <summary>The next ones come only when all of these are gone.</summary>
    protected override IEnumerable<Article> Near(IReadOnlyList<Article> left)
    {
        if (near.Intersect(left).Any()) return near.Intersect(left);
        Play(Effects.WhooshIn);
        near = [.. left.Take(Seen)];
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

    protected override Task Keep(Article article) => Trolley.Load(article);
}

/// <summary>By now he can do all colours: that of each key, and gold for money. And each bakes him a pancake.</summary>
sealed class Colouring : ShopPayment
{
    readonly PancakeShopGame game;

    public Colouring(PancakeShopGame game) : base(game, Desk.Supermarket, Backgrounds.Checkout) =>
        (this.game, Machine) = (game, new(this, 825, -35, 340) { Scale = new(0.6f) });

    protected override KeyMachine Machine { get; }

    protected override void Rings(Palette colour)
    {
        game.Snout.Honk(colour);
        Alongside(game.Tower.Bake(from: new(655, 100)));
    }
}

/// <summary>At the first bite all of them run over it.</summary>
sealed class Fanfare(Snout snout, Tasting pancakes) : Tasting
{
    bool hasBegun;

    public override bool IsOver => pancakes.IsOver;

    public override Task Give(Character friend, Vector2? near)
    {
        if (!hasBegun) Alongside(snout.Rejoice());
        hasBegun = true;
        return pancakes.Give(friend, near);
    }
}
