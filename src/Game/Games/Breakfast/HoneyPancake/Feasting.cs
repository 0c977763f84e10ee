namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>The child draws with honey on a warm pancake. Then bees fly past in a row, and whoever is touched lets go of what she carries.</summary>
sealed class Feasting : PancakeDecoration
{
    static readonly Picture plain = Baked("pancake"), honeyed = Baked("pancake with honey", (Pictures.Honey, 0, -32, 520));
    static readonly Craft drawing = new(Pictures.Dipper, 84, 0, Voices.Honey, Loops.Stir, Pictures.CombDrip) { Distance = 1500, Breadth = 100 };
    static readonly Picture[] loads =
        [Sweets.Strawberry, Sweets.BananaSlice, Pictures.Hazelnut, Sweets.KiwiSliceLying, Sweets.Raspberry, Sweets.MintLeaf, Pictures.Honeycomb];
    readonly Porter[] bees;
    readonly Food pancake;
    readonly Image hive;
    readonly Item jar;
    readonly Tool dipper;
    int dropped;

    public Feasting(HoneyPancakeGame game) : base(game, Comb())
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
        await Fetch(0, -190);
        await Enter(jar, dipper);
        await dipper.WorkOn(pancake);
        Leave(jar, dipper);
        Game.Guest.Cheer();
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
        Allow(OneOf(bees).Played().Saying(Voices.DecorateIt).ShownFirst(() => Count() < enough), bee => Alongside(Drop(bee)));
        Allow(Dish.Pressed().TakesBack(), () => Alongside(Drop(bees.MinBy(static bee => MathF.Abs(bee.Position.X))!)));
        return new WishingStar(this).Fills(enough, Count);

        int Count() => dropped + others();
    }

    /// <summary>Down it falls, and she has another one at once.</summary>
    async Task Drop(Porter bee)
    {
        dropped++;
        var (load, from) = (bee.Load.Picture, Dish.ToLocal(bee.Load.Place));
        var topping = new Bit(Dish, load, from.X, from.Y, load.WidthIn(86), order: 100);
        Play(Effects.Squeak, speed: 1.4f);
        var next = loads[(dropped + 3) % loads.Length];
        (bee.Load.Picture, bee.Load.Width) = (next, next.WidthIn(108));
        Alongside(bee.Load.PopUpAnew());
        await topping.MoveTo(Math.Clamp(from.X, -190, 190), Game.Loop.Random.Next(60, 145), 0.3f, ease: Ease.In);
        Play(Effects.ButterPlop);
        Dish.Squash(0.04f);
        await Toppings.Add(topping);
    }

    protected override async Task PutAway()
    {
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

    static Collage Baked(string name, params (Picture, float, float, float)[] more) => new(name, new(560, 420), [(Sweets.PancakeBaked, 0, 0, 520), .. more]);
}
