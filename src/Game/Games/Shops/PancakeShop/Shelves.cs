namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Shelves as high as a tower, a floor for each list, and what is on the first one shines. The piglet flies with the finger under his umbrella, and catches that, with
/// each list in another way. Every third thing is too much for the shelf, or for him.
/// </summary>
sealed class Shelves(PancakeShopGame game, Goods[][] lists) : Shopping(game, lists, [(0, 0)], 335, plates: (0, 150), others: others)
{
    const float High = 1080;                         // a floor
    // The upper ones begin below the buttons and end before the list, the others before the trolley.
    static readonly (float X, float Foot)[] places = [(-545, 90), (-215, 90), (115, 90), (-725, -375), (-400, -375), (-75, -375)];
    static readonly Palette[] walls = [Palette.Teal, Palette.Leaf, Palette.Plumage, Palette.Plum];
    static readonly Goods[] others =
    [
        new(Vegetables.Cucumber, Voices.Cucumber, 3), new(Vegetables.Carrot, Voices.Carrot, 1), new(Vegetables.Tomato, Voices.Tomato, 2),
        new(Vegetables.Onion, Voices.Onion, 1), new(Vegetables.CapsicumYellow, Voices.Capsicum, 2), new(Vegetables.Radish, Voices.Radish, 1),
        new(Vegetables.Pumpkin, Voices.Pumpkin, 4), new(Vegetables.Mushroom, Voices.Mushroom, 2), new(Pantry.MustardBottle, Voices.Mustard, 2),
        new(Vegetables.Potato, Voices.Potato, 1), new(Vegetables.Beetroot, Voices.Beetroot, 2),
    ];
    static readonly Picture[] eaters =
    [
        .. new[]
        {
            Faces.Rabbit, Faces.Panda, Faces.Duck, Faces.Lion, Faces.Frog, Faces.Cow, Faces.Fox, Faces.Penguin, Faces.Sheep, Faces.Monkey, Faces.Hippo, Faces.Dog, Faces.Raccoon,
        }.Select(static face => new Collage($"{face.Happy.Name} at breakfast", face.Happy.Size, (face.Happy, 0, 0, face.Happy.Size.X),
            (Sweets.Pancakes, 0, -210, 0.74f * face.Happy.Size.X))),
    ];
    readonly List<Thing> tower = [];                 // all that sinks when they rise
    readonly Dictionary<Article, Image> glows = [];
    Lamps? lamps;
    readonly List<Onlooker> neighbours = [];
    int caught, floor;
    Article? nose;                                   // of the piglet's

    /// <summary>On each floor is what one list asks for, and whatever else has room there.</summary>
    void Build()
    {
        var rest = Articles.Where(static article => others.Contains(article.Goods)).ToArray();
        foreach (var (number, list) in Lists.Index())
        {
            var up = High * number;
            tower.Add(new Image(this, Backgrounds.SupermarketShelf.Recoloured(Palette.Teal, walls[number]), 0, up, 1920, order: -2) { IsFixed = true });
            var more = places.Length - list.Length;
            Article[] all = [.. Articles.Where(article => list.Contains(article.Goods)), .. rest[..more]];
            rest = rest[more..];
            Game.App.Loop.Random.Shuffle(all);
            foreach (var (article, (x, foot)) in all.Zip(places))
            {
                article.Position = new(x, up + foot + article.Scale.Y * article.Height / 2);
                Prices[article].Position = new(x, up + foot - 37);
                tower.AddRange([article, Prices[article]]);
            }
        }
    }

    /// <summary>Up they go, with list and trolley.</summary>
    void Rise()
    {
        floor++;
        Play(Effects.WhooshIn, speed: 0.8f + 0.1f * floor);
        foreach (var thing in tower.Where(thing => thing.Parent == this && thing != nose)) thing.MoveTo(thing.Rest - new Vector2(0, High), 0.45f, ease: Ease.InOut);
    }

    protected override async Task Arrive()
    {
        Build();
        lamps = new(this);
        Wishes.PutOn(this, 622, 255);
        Wishes.Size = 1.18f;
        _ = new Image(Wishes, Sweets.Pancakes, 222, -118, 120, order: 1) { LetsPressesThrough = true };       // what it is all for
        Game.Pipkin.PutOn(this, 780, -290);          // behind the lower edge
        Game.Pipkin.Order = 1;
        game.Rider.Sit(this, 420, -140, 1.05f);
        game.Rider.TakeOff();
        Allow(OneOf(Articles.Where(article => article.Parent == this && others.Contains(article.Goods))).Played().TakesBack(), article =>
        {
            Game.Pipkin.ShakeHead();
            Wishes.Remind();
            if (nose is null) Alongside(TryOn(article));
            else article.Wobble();
        });
        await Trolley.RollTo(this, 420, -530);
    }

    /// <summary>Nobody wants a cucumber in a pancake. But what a nose!</summary>
    async Task TryOn(Article article)
    {
        nose = article;
        var (home, from) = (article.Position, floor);
        await article.JumpTo(ToLocal(game.Snout.Place), 90, 0.3f, turn: 360);
        game.Snout.Honk(Palette.Leaf);
        Game.Pipkin.Cheer();
        await After(0.5f);
        await article.JumpTo(home - new Vector2(0, High * (floor - from)), 90, 0.3f, turn: 0);
        nose = null;
    }

    protected override Invitation<Article> Chosen(Choice<Article> wanted)
    {
        foreach (var article in wanted.Things.Where(article => caught < Lists[0].Length && !glows.ContainsKey(article)))
            glows[article] = new(article, Interface.GlowRing, width: 1.5f * MathF.Max(article.Width, article.Height), order: -1) { LetsPressesThrough = true };
        return wanted.Played();
    }

    /// <summary>Whoever sits there now has no price.</summary>
    protected override void Sold(Article article, Image price) => price.ScaleTo(0, 0.2f, ease: Ease.In);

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
        const float wide = 240;
        var eater = new Onlooker(this, eaters.InTurn(neighbours.Count), article.Position.X, article.Foot + 0.7f * wide, wide, Effects.Gulp) { Order = -1 };
        tower.Add(eater);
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
        if (listsLeft > 0)
        {
            Rise();
            return;
        }
        foreach (var article in Articles.Where(article => article.Parent == this)) article.ScaleTo(0, 0.3f, ease: Ease.In);         // it would seem to be bought
        Alongside(InARow(neighbours.OrderBy(static one => one.Position.X), 0.05f, static one => one.Hop(70, 0.5f)));
        Game.Pipkin.Order = Layers.Friends;
        game.Snout.Honk(Palette.Butter);
        game.Rider.FlyAhead();                       // to the fair, and out of the way on
    }
}
