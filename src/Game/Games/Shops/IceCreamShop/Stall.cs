namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// Everything hangs on rubber bands. The child pulls at something and lets go, boing, and it flies off: the customer heads it into her cart. With
/// each list it takes one more way round: through the dustbin, and then through Pipkin's hat, too.
/// </summary>
sealed class Stall : Shopping
{
    const float First = 300, Apart = 184;            // the beams
    static readonly Goods[] others =
        [new(Vegetables.Onion, Voices.Onion, 1, Size: 0.8f), new(Mains.Salmon, Voices.Salmon, 5), new(Pantry.KetchupBottle, Voices.Ketchup, 3)];
    readonly IceCreamShopGame game;
    readonly Dictionary<Article, Rope> bands = [];
    int players = 1;

    public Stall(IceCreamShopGame game, Goods[][] lists) : base(game, lists, [.. Places()], 112, plates: (-158, 118), others: others)
    {
        this.game = game;
        _ = new Item(this, Pictures.Rack, -560, -52, 640, order: 0) { IsFixed = true, IsLoose = false };
    }

    /// <summary>Above the last of the first row he speaks.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 4)
        from column in Enumerable.Range(0, row == 0 ? 3 : 4)
        select (-751f + 127 * column, First - 158 - Apart * row);

    protected override async Task Arrive()
    {
        foreach (var article in Articles)            // the bands run behind Pipkin
        {
            article.HasShadow = false;
            bands[article] = Passing(new Rope(game, Palette.Berry, 4) { Top = article.Foot + 134, Glide = 0 });
            bands[article].Hold(article);
        }
        Wishes.PutOn(this, 340, 335);
        Stand(pipkin: -70, guest: 690);
        Alongside(Game.Pipkin.Says("Let's go\nshopping!", Voices.LetsGoShopping, side: -1));
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 560, -440);
    }

    protected override Invitation<Article> Chosen(Choice<Article> wanted) => Any(wanted.DroppedOn(Trolley), wanted.PulledOut());

    protected override async Task Load(Article article)
    {
        const float higher = 190;
        Play(Effects.Twang);
        bands[article].Remove();
        article.HasShadow = true;
        article.IsOnTop = true;
        foreach (var (i, player) in ((Thing[])[Game.Pipkin, game.Dustbin, Game.Guest])[^players..].Index())
        {
            await article.JumpTo(article.Parent!.ToLocal(player.Place + new Vector2(-20, higher)), 80, 0.16f, turn: -360);
            Play(Effects.Boing, speed: 1 + 0.15f * i);
            player.Squash(0.12f);
            if (player != Game.Guest) await GoThrough(player, article);
        }
        article.IsOnTop = false;
        await base.Load(article);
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
            Alongside(game.Dustbin.LookOut(game.BehindCounter, 370));
        }
        Alongside(listsLeft > 0 ? Game.Pipkin.Says("Pick these!", Voices.PickThese, side: -1) : Game.Pipkin.Says("Great\nshopping!", Voices.GreatShopping, side: -1));
    }
}
