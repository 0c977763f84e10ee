namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>Soup by a misty river: its steam is a dragon, and the raccoon only wants a little something while he waits.</summary>
public sealed class ChineseSoupGame : Game
{
    internal static readonly Picture Onion = Pictures.Dice.Recoloured(Palette.Red, Palette.Cream);
    /// <summary>High above the clouds, where dragons are at home.</summary>
    internal static readonly Picture Sky = new Collage("moonlit sky", new(1920, 1080), (Pictures.NightSky, 0, 0, 1920), (Pictures.SkyMoon, -340, 275, 500));
    static readonly Picture moonRabbit = Faces.Rabbit.Waiting;
    const int Sips = 7;
    // Who lives in each, how high, and how wide.
    static readonly (Picture Food, float High, float Foot, Picture Inside, float Y, float Width)[] feasts =
    [
        (Pictures.GreatMoon, 660, 580, moonRabbit, -40, 360), (Pictures.GreatSteamer, 620, 825, Pictures.Koi, -60, 420),
        (Pictures.GreatBun, 640, 700, Pictures.DumplingAwake, -60, 380),
    ];
    readonly Content soup, cream;
    Ride? ride;

    public ChineseSoupGame(App app) : base(app, Backgrounds.MistyRiver, Faces.Raccoon, Vessels.PlateYellow, 800)
    {
        Guest.Position = new(500, 150);
        Guest.IsVisible = true;
        _ = new Tail(Guest);
        Bamboo = new(this);
        Dragon = new(this);
        _ = new Onlooker(Wall!, Pictures.Koi, 195, -12, 115, Effects.Splash);
        Flute = new(Guest);
        Bowl = new(Dish, Ware.BowlRed with { Back = Vessels.BowlRedCreamBack }, 0, 130, 480);
        soup = Bowl.Fill(Palette.Coral);
        cream = Bowl.Heap(Pictures.Cream, 0.86f);
        Garnish = GarnishOn(Bowl);
    }

    internal Bamboo Bamboo { get; }
    internal Dragon Dragon { get; }
    internal Flute Flute { get; }
    internal Vessel Bowl { get; }
    internal SoupGarnish Garnish { get; }
    public override string EventName => "Chinese Soup";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Teal);
    protected internal override Picture? Herald => Pictures.DragonPeeping;
    /// <summary>An old dragon has rolled himself up for it, and is tapped on the nose.</summary>
    protected internal override Hearth Hearth { get; } =
        new(Pictures.DragonStove, Pictures.DragonStoveGlowing) { Fire = Palette.Orange, Knob = Pictures.DragonAsleep, On = 0, Seat = (0, -120, 330) };
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() => [new Lanterns(this), new Stomping(this), new Cooking(this), new Eating(this)];

    /// <summary>A raft lands with it. As soon as that is unloaded, the raccoon eats it.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Splash);
        await thing.RideIn(Pictures.Raft, width: 360);
        Alongside(Guest.Munch());
    }

    protected override void Taken(Thing thing) => Play(Effects.Bubble);

    /// <summary>What swims on the soup, in the wok and in the bowl.</summary>
    internal static SoupGarnish GarnishOn(Vessel soup) =>
        new(soup, (Pictures.Dumpling, 0.34f, -0.17f, 0.03f), (Pictures.Dumpling, 0.34f, 0.17f, 0.02f), (Pictures.Dice, 0.24f, -0.27f, 0.03f),
            (Vegetables.GarlicClovePeeled, 0.12f, -0.08f, 0.07f), (Onion, 0.22f, 0.24f, 0.04f),
            (Vegetables.MintLeaf, 0.12f, 0.09f, 0.08f), (Onion, 0.22f, -0.13f, -0.06f), (Pictures.Dice, 0.24f, 0.15f, -0.05f), (Vegetables.MintLeaf, 0.12f, 0.3f, -0.04f));

    protected override Picture PartyPlace => Pictures.NightSky;
    /// <summary>Somebody lives in whatever is large enough.</summary>
    protected internal override Picture[] Wrapping => [Pictures.Koi, Pictures.DumplingAwake, moonRabbit];

    protected override Task Finale()
    {
        Dragon.IsVisible = Bamboo.IsVisible = false;
        Treat = ride = new(this);
        Alongside(Perform());
        return Task.CompletedTask;
    }

    /// <summary>The raccoon has been practising, and opens the party.</summary>
    async Task Perform()
    {
        for (var note = 0; note < 4; note++)
        {
            Flute.Blow();
            await After(0.35f);
        }
        Flute.PutAway();
    }

    /// <summary>Who needs a spoon?</summary>
    protected override Tasting Taste(Thing treat) => new Waves(this, ride!, Sips);

    /// <summary>Full to the brim, with a swirl of cream and all that swims on it.</summary>
    internal async Task Serve()
    {
        await soup.Rise(0.8f);
        Alongside(cream.Rise(0.6f));
        Alongside(Garnish.Float());
    }

    /// <summary>What is an empty bowl good for? It is a hat. And is somebody under it?</summary>
    protected internal override async Task LastBite()
    {
        foreach (var eaten in Garnish.Floating) eaten.IsVisible = false;
        Bowl.Empty();
        await ride!.PutOnHat(Bowl);
        await After(0.5f);                           // until his steam has gone
        Alongside(ride.LiftHat(Bowl));
        Alongside(ride.Entertain(Bowl));
    }

    /// <summary>
    /// Still hungry? He fetches the moon from the sky, and it is full of custard. Then there are dumplings for a dragon, and their basket is good, too, says the raccoon.
    /// At last there is a bun that looks just like him.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (food, high, wide, inside, y, width) = feasts.InTurn(time);
        ride!.ShowMoon(food != Pictures.GreatMoon);
        var dish = ServeHot(food, -205, ground: -500, high, order: 3);
        _ = new Shadow(dish) { Foot = (0, 20 - high / 2, wide) };
        _ = new Image(dish, inside, 0, y, width, order: -1);
        return dish;
    }
}
