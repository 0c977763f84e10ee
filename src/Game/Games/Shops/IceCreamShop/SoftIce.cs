namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// Nobody scans anything at a market: whatever was bought hops into the machine, and as long as the child holds that, soft ice comes out of it. It grows right
/// up to the awning, and so does the price.
/// </summary>
sealed class SoftIce : Checkout
{
    const float Held = 0.3f, Across = -215, Hopper = 285;
    readonly IceCreamShopGame game;
    readonly Image machine, pipe;
    int beeps;

    public SoftIce(IceCreamShopGame game) : base(game)
    {
        this.game = game;
        pipe = new(this, Pictures.Spout, order: 1, width: 690) { LetsPressesThrough = true, IsFixed = true };
        machine = new(this, Pictures.SoftMachine, Across, -95, 400, order: 3);
        Till = new(this, Across, -395, 330, new(Kit.Shop.Pictures.PricePlate, 0, 0.115f, Palette.Red.Line, -0.2f)) { Order = 5 };
    }

    protected override Till Till { get; }
    protected override Sound Words => Voices.ScoopIt;

    /// <summary>Where it comes out.</summary>
    Vector2 Nozzle => pipe.ToScene(0.37f * pipe.Width, 0.04f * pipe.Height);

    protected override void Arrive(IReadOnlyList<Article> articles)
    {
        game.Backdrop = Pictures.IceCreamNight;
        Stand(pipkin: -740, guest: 760);
        Alongside(Game.Guest.Enter());
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -500));
        Alongside(Trolley.RollTo(this, -660, -465));
        Serve(330, -330, 0.85f);
    }

    /// <summary>The next one hops out of the cart, into the funnel.</summary>
    protected override IEnumerable<Article> Near(IReadOnlyList<Article> left)
    {
        var next = left[0];
        Trolley.Unload(next);
        next.PutOn(machine);
        next.Order = -1;
        next.ScaleTo(0.8f, 0.3f);
        next.JumpTo(new(0, Hopper), 220, 0.3f, turn: 360);
        return [next];
    }

    protected override Invitation<Thing> Chosen(Choice<Thing> articles) =>
        Any(machine.HeldFor(Held), articles.Pressed().TakesBack(), articles.MeantBy(machine, Trolley, game.Dustbin));

    /// <summary>Down with it.</summary>
    protected override async Task Scan(Article article)
    {
        article.IsOnTop = false;
        Game.PlayNote(Effects.ScannerBeep, beeps++);
        machine.Squash(0.12f, 0.35f);
        game.Dustbin.HearBeep(Game.Guest);
        article.ScaleTo(new Vector2(0.3f, 0.6f), 0.2f);
        await article.MoveTo(0, Hopper - 160, 0.2f, ease: Ease.In);
        article.Remove();
    }

    protected override Task Keep(Article article) => game.Swirl.Add(article.Picture, Nozzle);

    protected override void Advance(float seconds)
    {
        var above = game.Dish.ToScene(0, game.Swirl.Top).Y + 70;
        var goal = new Vector2(Across + 0.42f * pipe.Width, above - 0.04f * pipe.Height);
        pipe.Position = Vector2.Lerp(pipe.Position, goal, Ease.Follow(8 * seconds));
    }
}
