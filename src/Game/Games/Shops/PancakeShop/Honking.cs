namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// The scanner comes to the finger, and that runs along all that lies there. Its red light falls on the piglet's snout, which beeps along. He
/// squints at it, and presses it himself.
/// </summary>
sealed class Honking : Checkout
{
    const int Often = 4;
    readonly PancakeShopGame game;
    int beeps;

    public Honking(PancakeShopGame game) : base(game, game.Trolley, Backgrounds.Checkout)
    {
        this.game = game;
        _ = new Follower(Scanner, new(105, 0));
    }

    protected override (float Front, float Gap, int Seen) Row => (-30, 240, 4);
    protected override bool ComeInGroups => true;
    protected override Invitation<Thing> Pulled(Choice<Thing> articles) => articles.Played();
    protected override Task Scan(Article article) => Scanner.Beep(article);

    protected override Task Scanned(Article article)
    {
        game.Snout.Honk(Palette.Red);
        if (++beeps % Often == 0) Alongside(Press());
        return base.Scanned(article);
    }

    async Task Press()
    {
        var arm = game.Guest.Left;
        game.Guest.Glance(game.Snout.Place);
        await arm.Raise(-30, -75);
        game.Snout.Honk(Palette.Red);
        await arm.DrawBack();
    }
}

/// <summary>By now he can do all colours: that of each key, and gold for money. And each bakes him a pancake.</summary>
sealed class Colouring(PancakeShopGame game) : ShopPayment(game, Backgrounds.Checkout)
{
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
