namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>The child draws with honey on warm pancakes. Wherever it goes on drawing, bees come down with what they carry. What flowers have in them is theirs, too.</summary>
sealed class Feasting : Panel<HoneyPancakeGame>
{
    const int Enough = 5;
    const float Fruit = 116;
    static readonly Craft drawing = new(Pictures.Dipper, 84, 0, Voices.Honey, Loops.Stir, Pictures.CombDrip) { Distance = 1200, Breadth = 190 };
    static readonly Picture[] loads =
        [Sweets.Strawberry, Sweets.BananaSlice, Pictures.Hazelnut, Sweets.KiwiSliceLying, Sweets.Raspberry, Sweets.MintLeaf, Pictures.Honeycomb];
    static readonly Vector2 inJar = new(760, -45);
    static readonly Vector2[] doorways = [new(-168, 142), new(-96, 262), new(96, 262), new(168, 142)];
    // Heather honey and that of the woods, cream, and petals.
    static readonly Picture[] nectars =
    [
        Pictures.Honey.Recoloured(Palette.Honey, Palette.Plum), Pictures.Honey.Recoloured(Palette.Honey, Palette.Chocolate), Sweets.CreamSwirlYellow, Sweets.CreamSwirlWhite,
        Petals(Sweets.SugarFlowerPurple, Sweets.SugarFlowerPink), Petals(Sweets.SugarFlowerWhite, Sweets.SugarFlowerBlue),
    ];
    readonly Layer[] layers;                         // one for two flowers each
    readonly Garnish toppings;
    readonly Bee[] bees;
    readonly Image[] doors;                          // one for each of them
    readonly Food hive;
    readonly Item jar;
    readonly Tool dipper;
    readonly Tray meadow;
    int dropped, served;
    bool hasVisitor;

    public Feasting(HoneyPancakeGame game) : base(game)
    {
        hive = new(Dish, Beehive.Plain, Beehive.Middle.X, Beehive.Middle.Y, Beehive.Wide) { Looks = [Beehive.Honeyed], HasShadow = false };
        _ = new HoneyThread(Dish);
        layers = [new(Dish, 0, 296, 0.68f * Beehive.Cap, order: 2) { Sticks = true }, new(Dish, 0, 395, 180, order: 5), new(Dish, 0, 190, 430, order: 4) { Sticks = true }];
        toppings = new(Dish, Fruit) { Ground = (new(0, 160), new(200, 130)), Lands = _ => Game.Guest.Cheer(0.8f) };
        jar = new(this, Pantry.HoneyJarOpen, 760, -150, 230, order: 6);
        dipper = new(this, drawing, inJar.X, inJar.Y) { HasShadow = false, Pot = jar };       // before the hive, where it stays in honey, and in the jar
        meadow = new(this, nectars, Flowers());
        bees = [.. new Vector2[] { new(-860, 120), new(-310, 400), new(310, 400), new(860, 190) }.Select((place, i) => new Bee(game, loads[i], place) { IsVisible = false })];
        doors = [.. doorways.Select(place => new Image(Dish, Pictures.Door, place.X, place.Y, 88, order: 3) { IsVisible = false, LetsPressesThrough = true })];
        ComeLater(jar, dipper);
    }

    /// <summary>The hive is a mountain, and friends look round it.</summary>
    protected internal override View View { get; } = new(60, new(1.25f), 0.78f);

    protected override async Task Steps()
    {
        Stand(pipkin: -640, guest: 640);             // where no bee hides them
        Alongside(Game.Guest.Enter());
        await Fetch(0, -205, scale: 1.4f);
        await Enter(jar, dipper);
        await dipper.WorkOn(hive, each: Knock);
        var stirring = Allow(jar.Pressed().TakesBack(), Stir);
        Game.Guest.Cheer();
        Play(Effects.Hum);
        foreach (var (bee, door) in bees.Zip(doors))
        {
            bee.ComeOut(door.Place);
            Alongside(door.FadeTo(0, 0.3f, delay: 0.3f).AndGone());
        }
        meadow.Open();
        using (meadow.StaysInReach(Serve))
        {
            await Decorate();
            await Next(withCamera: true);
        }
        meadow.Close();
        stirring.Dispose();                          // else it would call the dipper back, which is leaving
        Leave(jar, dipper);
        foreach (var bee in bees) bee.FadeTo(0);
        await Until(() => toppings.Count == dropped);
        foreach (var bee in bees) bee.Remove();
    }

    /// <summary>Honey! One little door more opens the further it runs.</summary>
    void Knock()
    {
        foreach (var (i, door) in doors.Index())
        {
            if (door.IsVisible || hive.Part * doors.Length < i + 0.8f) continue;
            Game.PlayNote(Effects.La, 2 * i);
            (door.IsVisible, door.Scale) = (true, Vector2.Zero);
            door.ScaleTo(1, 0.25f, ease: Ease.Back);
        }
    }

    /// <summary>It isn't the jar that draws. Left in the honey on the hive, the dipper comes back.</summary>
    Task Stir()
    {
        Play(Effects.ButterPlop);
        jar.Squash(0.1f);
        dipper.Home = (this, inJar);
        dipper.GoHome();
        return dipper.Hop(90);
    }

    Task Serve(TrayChoice nectar)
    {
        served++;
        return nectar.FlyTo(layers[nectar.Index / 2]);
    }

    Task Decorate()
    {
        Allow(OneOf<Thing>([dipper, Dish], goodMove: dipper).RubbedOn(Dish, 200).OrPressed(OneOf(toppings.Bits.Prepend(Dish)))
            .Saying(Voices.DecorateIt).ShownAtOnce().ShownFirst(() => Count() < Enough), drawn =>
        {
            var honey = drawn == dipper ? dipper.ToScene(0, -0.25f * dipper.Height) : Game.Loop.Pointer.Place;
            if (!hasVisitor && Game.Door.Covers(honey)) Alongside(ComeOut());
            Alongside(Drop(bees.OrderBy(static bee => !bee.IsFree).ThenBy(bee => Vector2.Distance(bee.Position, honey)).First(), Dish.ToLocal(honey)));
        });
        Allow(OneOf(bees).Played().TakesBack(), bee => Alongside(Drop(bee, new(Dish.ToLocal(bee.Place).X, Game.Loop.Random.Next(60, 290)))));
        return new WishingStar(this).Fills(Enough, Count);

        int Count() => dropped + served;
    }

    /// <summary>Who knocks there? She comes quite near to see that, and giggles.</summary>
    async Task ComeOut()
    {
        hasVisitor = true;
        var neighbour = Passing(new Bee(Game, Pictures.Honeycomb, Game.Door.Place) { Scale = new(0.3f), LetsPressesThrough = true });
        neighbour.Load.IsVisible = false;
        Play(Effects.Hum, speed: 1.5f);
        await neighbour.ScaleTo(2, 0.4f, ease: Ease.Back);
        Play(Effects.Giggle, speed: 1.5f);
        await neighbour.Wobble(14, 1);
        await neighbour.ScaleTo(0.3f, 0.3f).AndGone();
        hasVisitor = false;
    }

    /// <summary>Down she goes, as near to this place of the dish as there is honey, and has another one at once.</summary>
    async Task Drop(Bee bee, Vector2 place)
    {
        const float doorway = 150;
        dropped++;
        var (load, from) = (bee.Load.Picture, Dish.ToLocal(bee.Load.Place));
        var topping = new Bit(Dish, load, from.X, from.Y, load.WidthIn(Fruit), order: 100);
        place = Vector2.Clamp(place, new(-190, 40), new(190, 300));
        if (Vector2.Distance(place, Game.Door.Position) < doorway) place.X = MathF.CopySign(doorway, place.X);      // nobody wants a strawberry before her door
        bee.Dive(Dish.ToScene(place + new Vector2(0, 80)));
        Play(Effects.Squeak, speed: 1.4f);
        var next = loads[(dropped + 3) % loads.Length];
        (bee.Load.Picture, bee.Load.Width) = (next, next.WidthIn(108));
        Alongside(bee.Load.PopUp());
        await topping.MoveTo(place, 0.35f);
        Play(Effects.ButterPlop);
        Dish.Squash(0.04f);
        await toppings.Add(topping);
    }

    /// <summary>They grow up along the edge, each with something in it.</summary>
    static TrayLook Flowers()
    {
        const float wide = 196, stem = 0.76f * wide;
        Palette[] colours = [Palette.Pink, Palette.Plum, Palette.Coral, Palette.Sky, Palette.Pink, Palette.Plum];
        var heads = TrayLook.Row(colours.Length, 250, x: -165, y: -160);          // clear of the camera
        var picture = new Collage("flowers", new(1920, 1000),
            [.. heads.Zip(colours, static (head, colour) => (Pictures.Flower.Recoloured(Palette.Pink, colour), head.X, head.Y - stem, wide))]);
        return new(picture, picture.Size.X, new(0, -283), new(0, -1000), Size: 104, heads) { Noise = Effects.Boing, Sway = 0.4f };
    }

    static Collage Petals(params Picture[] kinds) => new($"petals of {kinds[0].Name}", new(420, 300),
        [.. Enumerable.Range(0, 9).Select(i => (kinds[i % 2], 150 * MathF.Cos(i * 2.4f) * MathF.Sqrt(i / 8f), 110 * MathF.Sin(i * 2.4f) * MathF.Sqrt(i / 8f), 62f))]);
}
