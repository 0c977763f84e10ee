namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// Everything hangs from the awning on rubber bands. The child pulls something down, the band grows longer and longer, and twang, off it flies: the
/// customer heads it into her cart. With the second list it takes one more way round, through the dustbin, but every third thing flies right up into the sky,
/// and somebody there brings it back. For the last list all that is left flies on balloons, and the child bursts them.
/// </summary>
sealed class Stall : Shopping
{
    const float Awning = 432, Edge = -58;            // what bands hang from
    // On both sides of the giant ice cream. On the right there is room above for the dustbin.
    static readonly (float X, float Foot)[] hooks =
        [(-835, -300), (-685, -300), (-535, -300), (-385, -300), (-610, 40), (-460, 40), (385, -300), (535, -300), (685, -300), (835, -300)];
    // What brings things back, and how high above their middle it is.
    static readonly (Picture Look, float Width, float Above)[] carriers =
        [(Sweets.PaperUmbrellaPink, 260, 170), (Garden.Cloud, 330, -90)];
    static readonly Palette[] colours = [Palette.Red, Palette.Butter, Palette.Sky, Palette.Pink, Palette.Leaf, Palette.Plum];
    static readonly Goods[] others = [new(Mains.Salmon, Voices.Salmon, 5), new(Pantry.KetchupBottle, Voices.Ketchup, 3)];
    readonly IceCreamShopGame game;
    readonly Dictionary<Article, Rope> bands = [];
    readonly Dictionary<Article, Image> balloons = [];
    int players = 1, flown;
    Article? kissing;

    public Stall(IceCreamShopGame game, Goods[][] lists) : base(game, lists, [.. hooks], 215, plates: (-14, 105), others: others) => this.game = game;

    protected override async Task Arrive()
    {
        game.Backdrop = Pictures.MarketNoon;
        foreach (var article in Articles)            // where friends lean on the counter, bands hang from its edge
        {
            (article.HasShadow, article.WhenTouched) = (false, () => Bob(article));
            Prices[article].PutOn(article);
            bands[article] = Passing(new Rope(game, Palette.Shell, 3) { Top = MathF.Abs(article.Rest.X) > 640 ? Edge : Awning, Glide = 0 });
            bands[article].Hold(article);
        }
        ComeLater([.. Articles[hooks.Length..], .. Articles[hooks.Length..].Select(article => bands[article])]);
        Wishes.PutOn(new Thing(this, 0, 178, order: 2) { Scale = new(1.4f) }, 0, 0);      // as large as a man, in the cart
        Stand(pipkin: -780, guest: 760);
        Game.Say(Voices.LetsGoShopping);
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 0, -440);
    }

    protected override Invitation<Article> Chosen(Choice<Article> wanted) => balloons.Count > 0 ? wanted.Pressed() : wanted.Flung(new(0, -150));

    /// <summary>It isn't wanted now: up it goes like a yo-yo, and so do some eyebrows.</summary>
    void Bob(Article article)
    {
        if (article.Parent != this) return;
        if (others.Contains(article.Goods))
        {
            Alongside(Kiss(article));
            return;
        }
        Play(Effects.Whee, volume: 0.5f, speed: 1.6f);
        article.Hop(240, 0.8f);
        article.Wobble(40, 0.8f);
        Game.Guest.ShakeHead();
        Wishes.Remind();
    }

    /// <summary>Nobody wants a fish in her ice cream. So it kisses Pipkin, and the ketchup does as it does.</summary>
    async Task Kiss(Article article)
    {
        if (kissing is not null) return;
        kissing = article;
        var home = article.Position;
        await article.JumpTo(ToLocal(Game.Pipkin.Mouth), 60, 0.3f);
        Play(Effects.Kiss);
        Game.Pipkin.Squash(0.15f);
        Game.Pipkin.OpenMouth(0.8f);
        await After(0.25f);
        Play(Effects.Twang);
        await article.JumpTo(home, 60, 0.3f);
        kissing = null;
        Game.Guest.Cheer();
        Wishes.Remind();
    }

    protected override void Sold(Article article, Image price) => Alongside(price.ScaleTo(0, 0.2f).AndGone());

    protected override async Task Load(Article article)
    {
        if (balloons.Remove(article, out var balloon))
        {
            Play(Effects.Pop, speed: 0.8f);
            Game.Celebration.Burst(balloon.Place, 8);
            balloon.Remove();
        }
        else
        {
            Play(Effects.Twang);
            Alongside(bands[article].LetGo());
        }
        article.HasShadow = true;
        article.IsOnTop = true;
        await (balloon is null && ++flown % 3 == 0 ? SailDown(article, carriers[flown / 3 - 1]) : Bounce(article));
        article.IsOnTop = false;
        await base.Load(article);
    }

    async Task SailDown(Article article, (Picture Look, float Width, float Above) by)
    {
        const float sky = 800, beforeHer = 480;    // the ice cream stays in view
        Play(Effects.Whee, speed: 1.3f);
        await article.MoveTo(article.Position.X, sky, 0.3f, ease: Ease.In);
        var carrier = new Image(article, by.Look, 0, by.Above, by.Width, order: -1) { LetsPressesThrough = true };
        Game.Guest.OpenMouth(0.8f);
        (article.Position, article.IsOnTop) = (new(beforeHer, sky), true);
        article.Wobble(8, 1);
        await article.MoveTo(beforeHer, 20, 0.7f);
        carrier.PutOn(this);
        Alongside(carrier.MoveTo(carrier.Position + new Vector2(0, sky), 0.8f, ease: Ease.In).AndGone());
    }

    /// <summary>From head to head.</summary>
    async Task Bounce(Article article)
    {
        const float higher = 190;
        foreach (var (i, player) in ((Thing[])[Game.Pipkin, game.Dustbin, Game.Guest])[^players..].Index())
        {
            await article.JumpTo(article.Parent!.ToLocal(player.Place + new Vector2(-20, higher)), 80, 0.16f, turn: -360);
            Play(Effects.Boing, speed: 1 + 0.15f * i);
            player.Squash(0.12f);
            if (player != Game.Guest) await GoThrough(player, article);
        }
    }

    async Task GoThrough(Thing player, Article article)
    {
        var size = article.Scale;
        article.MoveTo(article.Position - new Vector2(0, 70), 0.07f);
        await article.ScaleTo(0, 0.07f);
        Play(Effects.Gulp);
        player.Squash(0.3f, 0.3f);
        (player as Dustbin)?.Clap(90);
        article.ScaleTo(size, 0.15f);
    }

    protected override void Served(int listsLeft)
    {
        if (listsLeft > 0)
        {
            players++;
            Alongside(game.Dustbin.LookOut(game.BehindCounter, 480));
            if (listsLeft == 1) TakeOff();
            else foreach (var article in Articles[hooks.Length..])
            {
                bands[article].IsVisible = true;
                Alongside(article.DropIn());
            }
        }
        Game.Say(listsLeft > 0 ? Voices.PickThese : Voices.GreatShopping);
    }

    void TakeOff()
    {
        Play(Effects.Whee, speed: 0.8f);
        foreach (var (i, article) in Articles.Where(article => article.Parent == this).Index())
        {
            Alongside(bands[article].LetGo());
            balloons[article] = new(article, Garden.Balloon.Recoloured(Palette.Red, colours[i]), 0, article.Height / 2 + 95, 130, order: -1);
            if (article != kissing) article.MoveTo(i < 3 ? -640 + 130 * i : 400 + 200 * (i - 3), i is 0 or 2 ? 30 : -250, 0.7f);
        }
    }
}
