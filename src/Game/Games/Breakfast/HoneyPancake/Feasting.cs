namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>The child draws with honey on a warm pancake. Wherever it goes on drawing, bees come down with what they carry.</summary>
sealed class Feasting : PancakeDecoration
{
    static readonly Picture plain = Baked("pancake"), honeyed = Baked("pancake with honey", (Pictures.Honey, 0, -32, 520));
    static readonly Craft drawing = new(Pictures.Dipper, 84, 0, Voices.Honey, Loops.Stir, Pictures.CombDrip) { Distance = 1700, Breadth = 190 };
    static readonly Picture[] loads =
        [Sweets.Strawberry, Sweets.BananaSlice, Pictures.Hazelnut, Sweets.KiwiSliceLying, Sweets.Raspberry, Sweets.MintLeaf, Pictures.Honeycomb];
    /// <summary>Small ones, and the honey for them.</summary>
    internal static readonly Picture SecondHelping = new Collage("second helping", new(560, 500),
        [(Pantry.HoneyJarOpen, 0, 75, 270), (honeyed, -150, -110, 285), (honeyed, 150, -110, 285), (Sweets.Strawberry, -150, -62, 82), (Sweets.Strawberry, 150, -62, 82)]);
    // Heather honey and that of the woods, beehives of cream, and two bunches of flowers.
    static readonly Picture[] poured =
    [
        Sauce.Sweet[4].Puddle, Sauce.Sweet[0].Puddle, Hive(Sweets.CreamSwirlYellow, Sweets.Blueberry), Hive(Sweets.CreamSwirlWhite, Sweets.Raspberry),
        Flowers(Sweets.SugarFlowerPurple, Sweets.SugarFlowerPink), Flowers(Sweets.SugarFlowerWhite, Sweets.SugarFlowerBlue),
    ];
    readonly Porter[] bees;
    readonly Food pancake;
    readonly Image hive;
    readonly Item jar;
    readonly Tool dipper;
    int dropped;

    public Feasting(HoneyPancakeGame game) : base(game, poured, Comb())
    {
        pancake = new(Dish, plain, 0, 62, 560) { Looks = [honeyed], HasShadow = false };
        _ = new HoneyThread(Dish);
        _ = new Image(this, Pictures.Branch, 790, 466, 400) { LetsPressesThrough = true };
        hive = new(this, Pictures.Hive, 780, 325, 230);
        dipper = new(this, drawing, 620, -85, order: 0) { HasShadow = false };
        jar = new(this, Pantry.HoneyJarOpen, 620, -190, 230);
        bees = [.. loads[..4].Select((load, i) => new Porter(game, load, -335 + 180 * i) { IsVisible = false })];
        ComeLater(jar, dipper);
    }

    protected override Image Pancake => pancake;

    protected override async Task Arrive()
    {
        Stand(pipkin: -560);
        Alongside(Game.Guest.Enter());
        Allow(hive.Pressed().TakesBack(), Knock);
        Allow(jar.Pressed().TakesBack(), Stir);
        await Fetch(0, -190);
        await Enter(jar, dipper);
        await dipper.WorkOn(pancake);
        Game.Guest.Cheer();
    }

    /// <summary>It isn't the jar that draws.</summary>
    Task Stir()
    {
        Play(Effects.ButterPlop);
        jar.Squash(0.1f);
        return dipper.Hop(90);
    }

    /// <summary>Honey drips right into the panda's mouth.</summary>
    Task Knock()
    {
        hive.Wobble(8);
        Play(Effects.Hum);
        return Game.Guest.Swallow(new Image(this, Pictures.CombDrip, hive.Position.X, hive.Position.Y - 110, 80), height: 30);
    }

    protected override Task Offer(int enough, Func<int> others)
    {
        Play(Effects.Hum);
        foreach (var bee in bees) bee.IsVisible = true;
        Allow(Any(OneOf<Thing>([dipper, Dish], goodMove: dipper).RubbedOn(Dish, 200), OneOf(Toppings.Bits.Prepend(Dish)).Pressed().TakesBack())
            .Saying(Voices.DecorateIt).ShownAtOnce().ShownFirst(() => Count() < enough), drawn =>
        {
            var honey = drawn == dipper ? dipper.ToScene(0, -0.25f * dipper.Height) : Game.Loop.Pointer.Place;
            Alongside(Drop(bees.OrderBy(static bee => !bee.IsFree).ThenBy(bee => Vector2.Distance(bee.Position, honey)).First(), Dish.ToLocal(honey)));
        });
        Allow(OneOf(bees).Played().TakesBack(), bee => Alongside(Drop(bee, new(Dish.ToLocal(bee.Place).X, Game.Loop.Random.Next(60, 145)))));
        return new WishingStar(this).Fills(enough, Count);

        int Count() => dropped + others();
    }

    /// <summary>Down she goes, as near to this place of the dish as there is honey, and has another one at once.</summary>
    async Task Drop(Porter bee, Vector2 place)
    {
        dropped++;
        var (load, from) = (bee.Load.Picture, Dish.ToLocal(bee.Load.Place));
        var topping = new Bit(Dish, load, from.X, from.Y, load.WidthIn(86), order: 100);
        place = Vector2.Clamp(place, new(-190, 60), new(190, 145));
        bee.Dive(Dish.ToScene(place + new Vector2(0, 80)));
        Play(Effects.Squeak, speed: 1.4f);
        var next = loads[(dropped + 3) % loads.Length];
        (bee.Load.Picture, bee.Load.Width) = (next, next.WidthIn(108));
        Alongside(bee.Load.PopUpAnew());
        await topping.MoveTo(place, 0.35f);
        Play(Effects.ButterPlop);
        Dish.Squash(0.04f);
        await Toppings.Add(topping);
    }

    protected override async Task PutAway()
    {
        Leave(jar, dipper);
        foreach (var bee in bees) bee.FadeTo(0);
        await Until(() => Toppings.Count == dropped);
        foreach (var bee in bees) bee.Remove();
    }

    protected override void Lands(Bit topping) => Game.Guest.Cheer(0.8f);

    /// <summary>What bees like best: six of its cells have something else than honey in them.</summary>
    static TrayLook Comb()
    {
        const float wide = 150, row = 129;
        Vector2[] places = [.. Enumerable.Range(0, 6).Select(static i => new Vector2((i / 2 - 1) * wide + (i % 2 - 0.5f) * wide / 2, (0.5f - i % 2) * row))];
        var picture = new Collage("honeycomb", new(4 * wide, 2 * row + 2 * wide),
            [(Pictures.CombDrip, -40, -165, 74), (Pictures.CombDrip, 178, -150, 90), .. places.Select(static place => (Pictures.CombCell, place.X, place.Y, wide))]);
        return new(picture, picture.Size.X, new(-40, 398), new(-40, 900), Size: 110, places) { Noise = Effects.Hum };
    }

    /// <summary>With a berry for a door.</summary>
    static Collage Hive(Picture cream, Picture door) => new($"hive of {cream.Name}", new(200, 200), [(cream, 0, 0, 190), (door, 0, -48, 54)]);

    static Collage Flowers(params Picture[] kinds) => new($"bunch of {kinds[0].Name}", new(420, 190),
        [.. new Vector2[] { new(-150, 12), new(-88, 62), new(0, 74), new(88, 62), new(150, 12), new(100, -46), new(0, -62), new(-100, -46) }
            .Select((place, i) => (kinds[i % 2], place.X, place.Y, 62f))]);

    static Collage Baked(string name, params (Picture, float, float, float)[] more) => new(name, new(560, 420), [(Sweets.PancakeBaked, 0, 0, 520), .. more]);
}
