namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Long shelves with all that pancakes need, but the lights go out. Only the piglet's snout shines: he flies with the finger under his umbrella, and
/// catches what he wishes, with each list in another way. For each a lamp goes on again.
/// </summary>
sealed class Shelves(PancakeShopGame game, Goods[][] lists) : Shopping(game, lists, [.. Places()], 250, plates: (37, 130), Backgrounds.SupermarketShelf, others)
{
    static readonly Goods[] others = [new(Pantry.MustardBottle, Voices.Mustard, 2), new(Vegetables.Cucumber, Voices.Cucumber, 3)];
    IEnumerable<Article> wanted = [];
    Night? night;
    Article? nose;                                   // of the piglet's

    /// <summary>The uppermost begins beside the buttons and ends before the list, the others before the trolley.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in new[] { (Count: 5, Left: -590f, Gap: 190), (6, -800, 210), (4, -800, 250) }.Index()
        from column in Enumerable.Range(0, row.Item.Count)
        select (row.Item.Left + row.Item.Gap * column, 230f - 295 * row.Index);

    protected override async Task Arrive()
    {
        night = new(this, game.Snout);
        foreach (var jar in Articles.Where(static (_, i) => i % 4 == 2)) _ = new Eyes(night, jar);
        Wishes.PutOn(this, 610, 225);
        Wishes.Size = 1.2f;
        _ = new Image(Wishes, Sweets.Pancakes, 232, 152, 120, order: 1) { LetsPressesThrough = true };       // what it is all for
        Game.Pipkin.PutOn(this, 780, -290);          // behind the lower edge
        Game.Pipkin.Order = 1;
        game.Rider.Sit(this, 420, -140, 1.05f);
        game.Rider.TakeOff();
        Allow(OneOf(Articles.Where(article => article.Parent == this && !wanted.Contains(article))).Played().TakesBack(), article =>
        {
            Game.Pipkin.ShakeHead();
            Wishes.Remind();
            if (others.Contains(article.Goods))
            {
                if (nose is null) Alongside(TryOn(article));
            }
            else
            {
                article.Wobble();
                Game.Guest.ShakeHead();              // he is where the child looks
            }
        });
        await Trolley.RollTo(this, 420, -530);
        night.Fall();
        game.Snout.Shine();
    }

    /// <summary>Nobody wants a cucumber in a pancake. But what a nose!</summary>
    async Task TryOn(Article article)
    {
        nose = article;
        var home = article.Position;
        await article.JumpTo(ToLocal(game.Snout.Place), 90, 0.3f, turn: 360);
        game.Snout.Honk(Palette.Leaf);
        Game.Pipkin.Cheer();
        await After(0.5f);
        await article.JumpTo(home, 90, 0.3f, turn: 0);
        nose = null;
    }

    protected override Invitation<Article> Chosen(Choice<Article> wanted)
    {
        this.wanted = wanted.Things;
        foreach (var article in wanted.Things) article.Order = 2;    // who is wished for shines in the dark
        return wanted.Played();
    }

    protected override Task Load(Article article)
    {
        game.Rider.Catch(article);
        return Task.CompletedTask;
    }

    /// <summary>There is more room on the shelves now.</summary>
    static void MoveUp(Article article)
    {
        const float growth = 0.07f;
        article.MoveTo(article.Position + new Vector2(0, growth / 2 * article.Scale.Y * article.Height), 0.4f);
        article.ScaleTo((1 + growth) * article.Scale, 0.4f, ease: Ease.Back);
    }

    /// <summary>All that falls into the trolley, and that bumps Pipkin.</summary>
    protected override void Served(int listsLeft)
    {
        night!.LightLamp();
        foreach (var article in game.Rider.Unload()) Alongside(Trolley.Load(article));
        Game.Pipkin.Shake(14, 0.6f);
        if (listsLeft > 0)
        {
            foreach (var article in Articles.Where(article => article.Parent == this && !others.Contains(article.Goods))) MoveUp(article);
            return;
        }
        foreach (var article in Articles.Where(article => article.Parent == this)) article.ScaleTo(0, 0.3f, ease: Ease.In);         // it would seem to be bought
        Game.Pipkin.Order = Layers.Friends;
        game.Snout.Honk(Palette.Butter);
        game.Rider.FlyAhead();                       // to the fair, and out of the way on
    }
}
