namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Long shelves with all that pancakes need, and what is on the first list shines. The piglet flies with the finger under his umbrella, and catches that, with each
/// list in another way. Every third thing is too much for the shelf, or for him.
/// </summary>
sealed class Shelves(PancakeShopGame game, Goods[][] lists) : Shopping(game, lists, [.. Places()], 250, plates: (37, 130), Backgrounds.SupermarketShelf, others)
{
    static readonly Goods[] others = [new(Pantry.MustardBottle, Voices.Mustard, 2), new(Vegetables.Cucumber, Voices.Cucumber, 3)];
    static readonly Picture[] eaters =
    [
        .. new[]
        {
            Faces.Rabbit, Faces.Panda, Faces.Duck, Faces.Lion, Faces.Frog, Faces.Cow, Faces.Fox, Faces.Penguin, Faces.Sheep, Faces.Monkey, Faces.Hippo, Faces.Dog, Faces.Raccoon,
        }.Select(static face => new Collage($"{face.Happy.Name} at breakfast", face.Happy.Size, (face.Happy, 0, 0, face.Happy.Size.X),
            (Sweets.Pancakes, 0, -210, 0.74f * face.Happy.Size.X))),
    ];
    IEnumerable<Article> wanted = [];
    readonly Dictionary<Article, Image> glows = [];
    Lamps? lamps;
    readonly List<Onlooker> neighbours = [];
    int caught;
    Article? nose;                                   // of the piglet's

    /// <summary>The uppermost begins beside the buttons and ends before the list, the others before the trolley.</summary>
    static IEnumerable<(float, float)> Places() =>
        from row in new[] { (Count: 5, Left: -590f, Gap: 190), (6, -800, 210), (4, -800, 250) }.Index()
        from column in Enumerable.Range(0, row.Item.Count)
        select (row.Item.Left + row.Item.Gap * column, 230f - 295 * row.Index);

    protected override async Task Arrive()
    {
        lamps = new(this);
        Wishes.PutOn(this, 622, 255);
        Wishes.Size = 1.18f;
        _ = new Image(Wishes, Sweets.Pancakes, 222, -118, 120, order: 1) { LetsPressesThrough = true };       // what it is all for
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
        foreach (var article in wanted.Things.Where(article => caught < Lists[0].Length && !glows.ContainsKey(article)))
            glows[article] = new(article, Interface.GlowRing, width: 1.5f * MathF.Max(article.Width, article.Height), order: -1) { LetsPressesThrough = true };
        return wanted.Played();
    }

    protected override Task Load(Article article)
    {
        if (glows.Remove(article, out var glow)) glow.Remove();
        neighbours.Add(Disturb(article));
        game.Rider.Catch(article);
        if (++caught % 3 == 0) Alongside(Surprise(caught / 3, article.Place));
        return Task.CompletedTask;
    }

    /// <summary>Behind each thing somebody has his breakfast.</summary>
    Onlooker Disturb(Article article)
    {
        const float wide = 160;
        var eater = new Onlooker(this, eaters.InTurn(neighbours.Count), article.Position.X, article.Foot + 0.7f * wide, wide, Effects.Gulp) { Order = -1 };
        Alongside(eater.PopUp());
        return eater;
    }

    /// <summary>Nobody has expected that, and each time it is something else.</summary>
    async Task Surprise(int number, Vector2 place)
    {
        Game.Pipkin.OpenMouth(0.9f);
        switch (number)
        {
            case 1:                                  // somebody lived behind it, and has an umbrella, too
                var mouse = new Image(this, Pictures.Mouse, width: 170, order: 5) { Position = ToLocal(place), LetsPressesThrough = true };
                _ = new Image(mouse, Sweets.PaperUmbrellaTeal, 52, 110, 130, order: -1) { LetsPressesThrough = true };
                Play(Effects.Squeak);
                mouse.Wobble(14, 2);
                await mouse.MoveTo(mouse.Position.X - 60, -450, 1.6f, ease: Ease.InOut);
                Play(Effects.Squeak, speed: 1.3f);
                await mouse.SlideTo(-1200, 0.7f, ease: Ease.In).AndGone();
                break;
            case 2:                                  // all that still stands there sneezes
                Play(Effects.DeepBreath);
                await After(0.3f);
                Play(Effects.Sneeze);
                foreach (var article in Articles.Where(article => article.Parent == this)) article.Hop(120, 0.6f);
                await game.Rider.Whirl();
                break;
            case 3:                                  // his basket gives way
                game.Rider.Drop();
                break;
            default:
                Play(Effects.Boing);
                await InARow(Articles.Where(article => article.Parent == this).OrderBy(static article => article.Position.X), 0.05f, static article => article.Hop(90, 0.4f));
                break;
        }
    }

    /// <summary>All that falls into the trolley, and that bumps Pipkin.</summary>
    protected override void Served(int listsLeft)
    {
        lamps!.Light();
        foreach (var article in game.Rider.Unload()) Alongside(Trolley.Load(article));
        Game.Pipkin.Shake(14, 0.6f);
        if (listsLeft > 0) return;
        foreach (var article in Articles.Where(article => article.Parent == this)) article.ScaleTo(0, 0.3f, ease: Ease.In);         // it would seem to be bought
        Alongside(InARow(neighbours.OrderBy(static one => one.Position.X), 0.05f, static one => one.Hop(70, 0.5f)));
        Game.Pipkin.Order = Layers.Friends;
        game.Snout.Honk(Palette.Butter);
        game.Rider.FlyAhead();                       // to the fair, and out of the way on
    }
}
