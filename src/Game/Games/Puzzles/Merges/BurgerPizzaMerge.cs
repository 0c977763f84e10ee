namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Little wrestlers in nine sizes, and a crocodile who is the champion: he has a gong, and bites into it.</summary>
public sealed class BurgerPizzaMerge : MergeGame
{
    static readonly Palette[] colours =
        [Palette.White, Palette.Butter, Palette.Orange, Palette.Leaf, Palette.Sky, Palette.Plum, Palette.Chocolate, Palette.Red, Palette.Iron];
    /// <summary>What somebody wears, in his belt's colour: so he finds his twin from afar.</summary>
    static readonly (Picture Look, float Wide)[] hats =
    [
        (Pantry.EggFried, 360), (Pantry.CheeseWedge, 270), (Mains.ShrimpCooked, 250), (Vegetables.Lettuce, 260), (Mains.Salmon, 440), (Vegetables.RedOnion, 230),
        (Vegetables.Mushroom, 250), (Vegetables.Tomato, 240), (Mains.ChickenWholeRoasted, 340),
    ];
    static readonly float[] crowns = [35, 55, 120, 35];      // of a round pizza, a square, a heart and a star
    /// <summary>From the bottom up: who wins has one more of them in him.</summary>
    static readonly Picture[] layers =
    [
        Mains.LayerPatty, Mains.LayerCheese, Mains.LayerTomato, Mains.LayerLettuce, Mains.LayerPattyChicken, Mains.LayerEgg, Mains.LayerCucumber, Mains.LayerPatty,
        Mains.LayerCheese,
    ];
    /// <summary>Each on all pizzas of its level, and where there is room for it on the four shapes, in parts of them.</summary>
    static readonly Picture[] toppings =
    [
        Vegetables.BasilLeaf, Mains.SalamiSlice, Vegetables.MushroomSlice, Vegetables.CapsicumGreenSlice, Vegetables.OliveBlackRing, Vegetables.TomatoSlice,
        Sweets.PineappleSlice, Vegetables.RedOnionSlice, Mains.SalamiSlice,
    ];
    static readonly (float X, float Y)[][] free =
    [
        [(-0.2f, 0.27f), (0.2f, 0.27f), (-0.22f, -0.27f), (0.22f, -0.27f)], [(-0.3f, 0.3f), (0.3f, 0.3f), (-0.3f, -0.3f), (0.3f, -0.3f)],
        [(-0.22f, 0.26f), (0.22f, 0.26f), (0, -0.29f)], [(0, 0.28f), (-0.2f, -0.28f), (0.2f, -0.28f)],
    ];
    static readonly MergeSet burgers = new([.. hats.Select(static (_, i) =>
    {
        var body = Burger(i + 1);
        return Wrestler("burger", body, i, (Pictures.Belt, 105 - body.Size.Y / 2, 450), (190, body.Size.Y / 2 - 105));
    })], (270, 430));
    static readonly MergeSet pizzas = new([.. hats.Select(static (_, i) =>
        Wrestler("pizza", Pizza(i), i, (Pictures.Mask, 0, 400), (385, -36), crowns[i % 4]))], (250, 340));
    /// <summary>What comes down on the moon, and what is in it.</summary>
    static readonly (Picture Look, Picture Filling)[] afters =
        [(Pictures.PizzaRocket, Pictures.PizzaRocketInside), (Pictures.CalzoneMoon, Pictures.MoltenCheese), (Pictures.SaucerBurger, Pictures.MoltenCheese)];
    /// <summary>What the two champions make.</summary>
    static readonly Picture both = new Collage("champion", new(700, 1000), (Mains.BunBottom, 0, -380, 640), (PizzaPasta.PizzaShape.All[0].Done, 0, -80, 600),
        (Pictures.Mask.Recoloured(Palette.Plum, Palette.Iron), 0, -80, 420), (Pictures.Face, 0, -120, 400), (Mains.ChickenWholeRoasted, 0, 385, 330),
        (Mains.BunTop, 0, 210, 640), (Pictures.Belt.Recoloured(Palette.Plum, Palette.Butter), 0, -350, 600));
    /// <summary>He would like to be a wrestler, too.</summary>
    static readonly Picture lightest = new Collage("wrestler-lightest", Vegetables.CherryTomato.Size, (Vegetables.CherryTomato, 0, 0, Vegetables.CherryTomato.Size.X),
        (Pictures.Mask.Recoloured(Palette.Plum, Palette.Sky), 0, 0, 0.85f * Vegetables.CherryTomato.Size.X), (Pictures.Face, 0, -8, 0.75f * Vegetables.CherryTomato.Size.X));
    const int Hungry = 2, HalfWay = 4, Late = 6;       // no three bouts are alike
    readonly Heights heights;
    readonly Image stand, disc;
    readonly Thing gong;                             // it swings from the top of its stand
    readonly Particles flour;
    Champion? champion;
    float nextStep;

    public BurgerPizzaMerge(App app) : base(app, Backgrounds.StarryHeights, Faces.Crocodile, Pictures.RingTray)
    {
        heights = new(Wall!);
        stand = new(Guest, Pictures.GongStand, 205, -105, 190, order: 3) { WhenTouched = () => Strike(0.4f) };
        gong = new(Guest, 205, 0, order: 3) { WhenTouched = () => Strike(0.4f) };
        disc = new(gong, Pictures.Gong, 0, -100, 120);
        flour = new(this, Sprays.Cloud(Interface.FlourDust), order: Layers.Friends);
    }

    static Collage Burger(int filled)
    {
        const float wide = 464, step = 46;
        var high = 300 + step * filled;
        return new($"burger of {filled}", new(wide, high),
        [
            (Mains.BunBottom, 0, 92 - high / 2, 430), .. layers.Take(filled).Select((layer, i) => (layer, 0f, 112 + step * i - high / 2, 440f)),
            (Mains.BunTop, 0, high / 2 - 108, 430),
        ]);
    }

    static Collage Pizza(int number)
    {
        var (pizza, topping) = (PizzaPasta.PizzaShape.All[number % 4].Done, toppings[number]);
        var wide = pizza.Size.X;
        return new($"{pizza.Name} with {topping.Name}", pizza.Size,
            [(pizza, 0, 0, wide), .. free[number % 4].Select(place => (topping, wide * place.X, wide * place.Y, topping.WidthIn(0.21f * wide)))]);
    }

    /// <param name="sign">Of his colour.</param>
    /// <param name="face">How wide, and how high up.</param>
    /// <param name="crown">How far below the upper edge of his picture his head begins: there sits his hat.</param>
    static Collage Wrestler(string name, Picture body, int number, (Drawing Picture, float Y, float Width) sign, (float Width, float Y) face, float crown = 0)
    {
        const float high = 210, deep = 45;           // a hat, and how much of it is on his head
        var (hat, wide) = hats[number];
        wide = hat.WidthIn(wide, high);
        var (low, top) = (-(high - deep) / 2, (body.Size.Y - high + deep) / 2 - deep - crown);
        var colour = colours[number];
        return new($"{name}-{number + 1}", body.Size * new Vector2(1.1f, 1) + new Vector2(0, high - deep),
        [
            (new Relief(body, colour.Line, colour.Light, colour.Base), 0, low, 1.1f * body.Size.X), (body, 0, low, body.Size.X),
            (hat, 0, top + wide * hat.Size.Y / hat.Size.X / 2, wide),
            (sign.Picture.Recoloured(Palette.Plum, colour), 0, low + sign.Y, sign.Width), (Pictures.Face, 0, low + face.Y, face.Width),
        ]);
    }

    /// <summary>The champions in their corners, and the prize between them.</summary>
    protected override (float, float, float)[] Places => [(-185, -5, 310), (185, -5, 310)];
    protected override (Picture, float, float, float)[] Snacks =>
    [
        (Mains.Burger, 0, -130, 220), (Mains.PizzaSlice, -155, -125, 200), (Mains.PizzaSlice, 155, -125, 200), (Mains.Burger, -310, -120, 185), (Mains.Burger, 310, -120, 185),
    ];
    protected override float Aside => 85;            // there is his gong

    /// <summary>In the air everybody has a cloud.</summary>
    protected internal override Task Come(int set, bool isFirst)
    {
        var coming = base.Come(set, isFirst);
        heights.Grow(set * Sets[0].Top);
        if (set > 0)
        {
            heights.LeaveSummit();
            foreach (var friend in Friends) _ = new Raft(friend, Garden.Cloud, -290, 600) { Level = 30 };
        }
        return coming;
    }

    public override string EventName => "Burger Pizza Merge";
    protected override Picture Joy => Pictures.Belt.Recoloured(Palette.Plum, Palette.Butter);
    protected override Outfit? Outfit => new(Pictures.RefereeClothes, Pictures.RefereeHat, Palette.White, Palette.Iron);
    protected internal override Picture? Herald => lightest;
    protected internal override MergeSet[] Sets => [burgers, pizzas];
    protected override string Key => "SelectedMergingLevel2";
    internal override MergePuzzle Lay(int set, bool isFirst) => set == 0 ? new Ring(this, set, isFirst) : new Whirl(this, set, isFirst);

    /// <summary>Belly to belly, boing! The gong rings, and the heavier they are, the more joins in: his belly, all others, and at last Pipkin.</summary>
    protected internal override async Task Meet(MergePiece piece, MergePiece twin)
    {
        Play(Effects.Boing, speed: 1.5f - 0.8f * piece.Part);
        piece.Squash(0.35f);
        twin.Squash(0.35f);
        await After(0.1f);
        Strike(piece.Part);
        Guest.Squash(0.05f + 0.1f * piece.Part, 0.8f);
        Quake(piece, 160 * piece.Part - 40);
        Alongside(IsPizza(twin) ? RollAway(twin, 1) : Lose(twin));
        if (twin.Parent is not Ring ring) return;
        Alongside(ring.Hang(Pictures.Belt.Recoloured(Palette.Plum, colours[twin.Level - 1]), twin.Place));
        if (piece.Level == Hungry) Alongside(BiteGong());
        if (piece.Level == HalfWay) Alongside(RollGong(piece.Parent!));
        if (piece.Level == Late) Alongside(JoinIn(piece.Parent!));
    }

    /// <summary>The champion can't wait for lunch. Crunch! From now on the gong has marks of teeth.</summary>
    async Task BiteGong()
    {
        var home = gong.Position;
        Guest.OpenMouth(0.4f);
        await gong.MoveTo(100, 15, 0.25f, ease: Ease.In);
        disc.Picture = Pictures.GongBitten;
        Play(Effects.BiteCrunchy);
        gong.MoveTo(home, 0.3f, ease: Ease.Back);
        await Guest.Munch();
        Play(Effects.Burp, speed: 0.7f);
    }

    /// <summary>That looks like fun: the champion jumps up out of the picture, and comes down right before the child's nose. Everybody else flies.</summary>
    async Task JoinIn(Thing ring)
    {
        const float above = 1000;
        var (home, size) = (Guest.Position, Guest.Scale);
        Play(Effects.Whee);
        await Guest.MoveTo(home.X, above, 0.35f, ease: Ease.In);
        (Guest.IsOnTop, Guest.Scale, Guest.Position) = (true, 1.5f * size, new(690, above));
        await Guest.MoveTo(690, -300, 0.3f, ease: Ease.In);
        Play(Effects.Drum, speed: 0.5f);
        Strike(1);
        Guest.Cheer();
        Guest.Squash(0.2f);
        foreach (var other in (Thing[])[Pipkin, .. ring.Children.OfType<MergePiece>()]) other.Hop(420, 0.8f);
        await After(0.7f);
        await Guest.MoveTo(690, above, 0.25f, ease: Ease.In);
        (Guest.IsOnTop, Guest.Scale, Guest.Position) = (false, size, home with { Y = above });
        await Guest.MoveTo(home, 0.25f, ease: Ease.In);
        Guest.Squash(0.2f);
    }

    /// <summary>That was too much for the gong: it leaps off its stand and rolls through the ring, and all jump over it.</summary>
    async Task RollGong(Thing ring)
    {
        const float seconds = 1.5f;
        var runaway = new Image(ring, disc.Picture, width: 210, order: -60) { Position = ring.ToLocal(gong.Place), LetsPressesThrough = true };
        gong.IsVisible = false;
        Play(Effects.Gong);
        runaway.TurnTo(1080, seconds + 0.4f);
        await runaway.JumpTo(new(760, -90), 120, 0.4f);
        var wrestlers = ring.Children.OfType<MergePiece>().OrderByDescending(static wrestler => wrestler.Position.X).ToArray();
        Alongside(InARow(wrestlers, 0.12f, static wrestler => wrestler.Hop(230, 0.6f)));
        await runaway.SlideTo(-1200, seconds, ease: Ease.Linear).AndGone();
        await gong.PopUp();
    }

    void Quake(MergePiece wrestler, float high)
    {
        if (high < 0) return;
        Play(Effects.Drum, speed: 0.7f);
        flour.Burst((int)(high / 25), wrestler.Place - new Vector2(0, wrestler.Height / 2));
        foreach (var other in wrestler.Parent!.Children.OfType<MergePiece>()) if (other != wrestler) other.Hop(high / 2);
        if (high > 80) Pipkin.Hop(high);
    }

    static bool IsPizza(MergePiece piece) => pizzas.Looks.Contains(piece.Picture);

    /// <summary>One rolls home, the next becomes a star in the sky, and the third bounces off like a ball.</summary>
    Task Lose(MergePiece loser) => loser.Level % 3 == 2 ? FlyAway(loser) : RollAway(loser, loser.Level % 3 == 1 ? 1 : 4);

    static Image Leaving(MergePiece loser) =>
        new(loser.Parent!, loser.Picture, loser.Position.X, loser.Position.Y, loser.Width, order: -60) { LetsPressesThrough = true };

    /// <summary>Who has lost is round enough for that, and there is room for the others.</summary>
    async Task RollAway(MergePiece loser, int bounces)
    {
        var (side, one) = (loser.Level % 2 == 0 ? 1 : -1, Leaving(loser));
        Play(Effects.Whee, speed: 1.5f - 0.08f * loser.Level);
        for (var bounce = 1; bounce <= bounces; bounce++)
        {
            await one.JumpTo(new(1250 * side * bounce / bounces, -330), bounces == 1 ? 30 : 260, 0.9f / MathF.Sqrt(bounces), turn: -720 * side * bounce / bounces);
            if (bounce < bounces) Play(Effects.Boing, speed: 1 + 0.2f * bounce);
            one.Squash(0.3f);
        }
        one.Remove();
    }

    /// <summary>As far as the sky, and there he twinkles.</summary>
    async Task FlyAway(MergePiece loser)
    {
        var (side, one) = (loser.Level % 4 == 0 ? 1 : -1, Leaving(loser));
        Play(Effects.Whee, speed: 1.2f);
        one.ScaleTo(0.08f, 0.8f);
        await one.MoveTo(330 * side, 430, 0.8f, ease: Ease.Out).AndGone();
        Play(Effects.Chime, speed: 1.4f);
        Celebration.Burst(new(330 * side, 430), 12);
    }

    protected internal override Task Unveil()
    {
        Guest.Cheer(3);
        return Task.CompletedTask;
    }

    /// <summary>One leap of his, and all fly up out of the picture. They come down on a pizza that just passes.</summary>
    protected internal override async Task SetOut(Item burger)
    {
        const float above = 1100;
        await OneOf<Thing>([burger, Dish]).Pressed().Saying(Voices.PressIt).ShownAtOnce();
        Strike(1);
        Play(Effects.Whee);
        flour.Burst(20, Dish.Place);
        var home = Dish.Rest;
        foreach (var one in (Thing[])[Dish, .. Friends]) one.MoveTo(one.Position.X, above, 0.35f, ease: Ease.In);
        await After(0.4f);
        heights.LeaveSummit();
        Look(Whirl.Sky);
        var pizza = new Image(Dish.Parent!, Pictures.PizzaRing, -2000, -166, 1920, order: -100) { IsFixed = true };
        pizza.SlideTo(0, 0.4f);
        await InARow((Thing[])[Dish, .. Friends], 0.12f, async one =>
        {
            await one.MoveTo(one == Dish ? home : new(one.Position.X, ((Character)one).HeightAt(View, View.Friend)), 0.35f, ease: Ease.In);
            Play(Effects.Boing, speed: 0.8f);
            one.Squash(0.2f);
            pizza.Squash(0.03f);
        });
        Allow(OneOf<Thing>([burger, Dish]).Pressed().TakesBack(), () => Tease(burger));
    }

    /// <summary>The heavier they are, the further it swings, and at last all the way round.</summary>
    void Strike(float strength)
    {
        Play(Effects.Gong, speed: 1.2f - 0.4f * strength);
        if (strength < 0.5f) gong.Wobble(25 + 100 * strength, 1.5f);
        else
        {
            gong.Turn = 0;
            gong.TurnTo(360 * MathF.Round(3 * strength), 1.4f);
        }
    }

    // His belly wobbles, the bigger the slower, and he pushes aside whoever is in his way.
    protected internal override void Carry(MergePiece piece)
    {
        if (Clock.Now < nextStep) return;
        nextStep = Clock.Now + 0.35f + 0.4f * piece.Part;
        piece.Squash(0.1f + 0.1f * piece.Part, nextStep - Clock.Now);
        foreach (var other in piece.Parent!.Children.OfType<MergePiece>())
        {
            var way = other.Place - piece.Place;
            if (other.Level == piece.Level || way.Length() > 0.5f * (piece.Width + other.Width)) continue;
            Play(Effects.Boing, 0.4f, speed: 1.6f);
            other.Dodge(MathF.Sign(way.X) * (30 + 60 * piece.Part), 0.5f);
        }
    }

    protected internal override void Take(MergePiece piece) => piece.Heaviness = piece.Part;

    /// <summary>A burger bows, and a pizza whirls. The mountain has grown, and the ring wears the winner's colour.</summary>
    protected internal override void Rise(MergePiece piece)
    {
        piece.Turn = 0;
        heights.Wear(colours[piece.Level - 1], piece.Level);
        heights.Grow(piece.Level + (IsPizza(piece) ? Sets[0].Top : 0));
        if (IsPizza(piece)) piece.TurnTo(360, 0.5f);
        else piece.Squash(0.35f, 0.6f);
    }

    /// <summary>Of his own kind.</summary>
    protected override Picture Sample(Item champion, int number) => champion.Picture == burgers.Dish ? Mains.Burger : Mains.PizzaSlice;

    /// <summary>The two champions bump bellies, and one steps out of the cloud: he is both, as high as the room, and friends sit on his arms.</summary>
    protected override async Task Finale()
    {
        foreach (var host in Dish.Children.OfType<Item>().Take(Sets.Length)) host.SlideTo(MathF.CopySign(85, host.Position.X), 0.25f, ease: Ease.In);
        await After(0.25f);
        Play(Effects.Boing, speed: 0.6f);
        Strike(1);
        flour.Burst(40, Dish.Place);
        (Dish.IsVisible, stand.IsVisible, gong.IsVisible) = (false, false, false);
        foreach (var friend in Friends) friend.GetOff();
        Treat = champion = new(this, both);
        heights.Land();
        champion.Take(Pipkin, -1);
        champion.Take(Guest, 1);
        champion.Serve(Pictures.PizzaBurger);
        await champion.Rise();
    }

    protected override Tasting Taste(Thing treat) => new Champion.Flinging(champion!, new Nibbling(treat, [champion!.Lunch!], crumb: null, mouthful: 88), Friends);

    protected internal override Task HandOver(Thing mouthful, Character friend) => champion?.Punch(mouthful, friend) ?? base.HandOver(mouthful, friend);

    /// <summary>With so much muscle he leaps as far as the moon. That is a pizza, of course, and up there friends are as light as feathers.</summary>
    protected internal override async Task LastBite()
    {
        Alongside(heights.FlyOff());
        await champion!.Leap(Heights.Flight);
        Strike(1);
        flour.Burst(30, new(0, -300));
        await champion.Throw(Friends);
    }

    /// <summary>Who lands there?</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (look, filling) = afters.InTurn(time);
        Play(Effects.WhooshIn);
        champion!.Flex();
        return Serve(champion, look, filling, 0, -530, look.WidthIn(1160), order: 7, isWarm: true);
    }
}
