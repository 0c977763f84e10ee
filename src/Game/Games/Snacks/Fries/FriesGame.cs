namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    /// <summary>For sticks of potato, and for whoever wants to bathe.</summary>
    internal static Ware Tub { get; } = Ware.Bowl(Palette.Sky, Pictures.WashTubFront);
    /// <summary>Three peeled potatoes have room there.</summary>
    internal static readonly Vector2[] OnHat = [new(-64, 208), new(66, 212), new(0, 280)];
    /// <summary>Three handfuls make a heap: where they lie in it, from the back to the front.</summary>
    internal static readonly Vector2[] Handfuls = [new(0, 45), new(-100, -45), new(100, -45)];
    internal const float HandfulWide = 300;
    const float HeapWide = 500;
    static readonly Vector2[] slopes = [new(0, 118), new(-112, 35), new(112, 35), new(0, 0), new(-232, -95), new(232, -95), new(-80, -70), new(80, -70), new(0, -120)];
    static readonly Collage mountain = new("mountain of fries", new(800, 440), [.. slopes.Select(static place => (Mains.FrenchFries, place.X, place.Y, 330f))]);
    readonly Dictionary<Character, Swimmer> swimmers = [];
    Thing? behind;                                   // fries, at the far rim of the tub
    Image[] dips = [];

    public FriesGame(App app) : base(app, Backgrounds.FarmAtSunset, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        _ = new Image(Dish, Pictures.Paper, -3, 33, 585);
        Fries = new(Dish, Heap(Mains.FrenchFries), 0, 0, HeapWide, order: 2);
        Pepper = new(Fries, Heap(Pictures.PepperStrewn), width: HeapWide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Dip = new(Dish, 205, -10, 160, order: 5);
        Glass = new(Dish, Ware.Glass, 0, 0, 160, order: 4);
        SetTray();
        Fries.IsVisible = Glass.IsVisible = false;
        _ = new Onlooker(Wall!, Pictures.Rooster, -366, 352, 120, Effects.NoseTrumpet);
    }

    static Collage Heap(Picture handful) => new($"heap of {handful.Name}", new(HeapWide, 270), [.. Handfuls.Select(place => (handful, place.X, place.Y, HandfulWide))]);

    internal Mud PigletsMud { get; }
    internal Mud PipkinsMud { get; }
    internal Food Fries { get; }
    internal Image Pepper { get; }
    internal Layer Dip { get; }
    /// <summary>What the child dips them in.</summary>
    internal Palette Sauce { get; set; } = Palette.Red;
    internal Vessel Glass { get; }
    /// <summary>What was poured into the glass last.</summary>
    internal Content? Juice { get; set; }

    /// <summary>Fries and juice stand on the tray, wherever they have been.</summary>
    internal void SetTray()
    {
        foreach (var (thing, x, y) in new (Thing, float, float)[] { (Fries, -85, 85), (Glass, 255, 125) })
        {
            thing.PutOn(Dish, x, y);
            (thing.IsVisible, thing.Scale, thing.Turn) = (true, Vector2.One, 0);
        }
    }

    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Butter, Palette.Red);
    protected internal override Picture? Herald => Pictures.Rooster;
    public override string EventName => "French Fries";
    protected override Panel[] LayTables() =>
    [
        new Sorting(this), new Washing(this), new Peeling(this), new Cutting(this), new Rinsing(this),
        new Frying(this), new Peppering(this) { IsFollowedByBreak = false }, new Dipping(this) { IsFollowedByBreak = false },
        new Juicing(this) { IsFollowedByBreak = false }, new Eating(this),
    ];

    /// <summary>In it hops, and each hop is a splash. The piglet looks at it with love.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 3, height: 70, each: _ => Play(Effects.ButterPlop));
        Guest.Smile();
    }

    protected override Tasting Taste(Thing treat) => new Digging(12, Spray, Feed);

    /// <summary>What would be better than a bath in mud? A tub as wide as the garden, full of fries to the rim. In they jump.</summary>
    protected override async Task Finale()
    {
        Guest.Resize(Vector2.One);
        PigletsMud.StayOnHat();
        PipkinsMud.StayOnHat();
        Dish.IsVisible = false;
        Treat = new Image(this, Pictures.Pool, 0, -1155, 1840, order: Layers.Friends + 2) { IsFixed = true };
        for (var x = -760; x <= 760; x += 190) _ = new Image(Treat, Mains.FrenchFries, x, 270 - 0.00006f * (850 * 850 - x * x), 400, order: -1) { Turn = 0.02f * x };
        // What the child chose, and one for whoever likes another.
        dips = [.. new[] { (-470f, Sauce), (130, Sauce == Palette.Red ? Palette.Leaf : Palette.Red) }
            .Select(dip => new Image(Treat, Pictures.SaucePond.Recoloured(Palette.Honey, dip.Item2), dip.Item1, 300, 430, order: -1))];
        behind = new(this, 0, -700, Layers.Friends - 1);
        for (var x = -700; x <= 700; x += 200) _ = new Image(behind, Mains.FrenchFries, x, -95, 380);
        behind.MoveTo(0, 0, 0.5f, ease: Ease.Back);
        Treat.MoveTo(0, -455, 0.5f, ease: Ease.Back);
        Play(Effects.Whee);
        await InARow([(Guest, 420f), (Pipkin, -170)], 0.15f, async one =>
        {
            var (friend, x) = one;
            await friend.JumpTo(new(x, 420), 120, 0.3f);
            swimmers[friend] = new(this, friend, x, Splash);
            Splash(x);
            friend.Cheer();
        });
        (swimmers[Guest].Other, swimmers[Pipkin].Other) = (swimmers[Pipkin], swimmers[Guest]);
    }

    void Splash(float x)
    {
        Play(Effects.Splash, speed: 0.8f);
        new Particles(this, Sprays.Spatter(Vegetables.PotatoChipGolden) with { Width = (90, 60), Speed = (500, 1000) }, x, -120, order: Layers.Friends + 2).Burst(12);
        Treat!.Hop(-12, 0.3f);
    }

    /// <summary>Out of the furrow.</summary>
    void Spray(Vector2 place)
    {
        Play(Effects.Shuffle, 0.6f, speed: 1.2f);
        new Particles(this, Sprays.Spatter(Vegetables.PotatoChipGolden) with { Width = (100, 70), Speed = (400, 900) }, place.X, place.Y, order: Layers.Friends + 3).Burst(5);
    }

    /// <summary>Wherever the child has dug or touched it somebody comes up with a handful, and more of it on his hat.</summary>
    async Task Feed(Character friend, Vector2? near)
    {
        var x = (near ?? Loop.Pointer.Place).X;
        var fries = new Image(this, Mains.FrenchFries, x, -120, 220, order: Layers.Friends + 1) { LetsPressesThrough = true };
        Alongside((friend == Guest ? PigletsMud : PipkinsMud).Hit(fries.Position, Vegetables.PotatoChipGolden));
        await friend.Taste(fries);
    }

    /// <summary>It gets no emptier. It rumbles down there, and up comes a mountain of them as high as the barn, with both on its top.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Bubble, speed: 0.6f);
        Treat!.Shake(16, 0.5f);
        await After(0.4f);
        var fries = new Image(this, mountain, 0, -900, 1560, order: Layers.Friends + 1);
        Play(Effects.Whee);
        foreach (var x in (float[])[-500, 0, 500]) Splash(x);
        Seat(piglet: new(-40, 235), pipkin: new(440, 30));
        foreach (var swimmer in swimmers.Values) swimmer.ScaleTo(0.88f);
        foreach (var (dip, x) in dips.Zip([-505f, 505])) dip.MoveTo(x, dip.Position.Y, 0.8f);           // there has to be room between them
        foreach (var part in (Thing[])[Treat, behind!]) part.MoveTo(part.Position - new Vector2(0, 170), 0.8f);       // it sinks into the lawn
        await fries.MoveTo(0, -290, 0.8f, ease: Ease.Back);
        Guest.Cheer(3);
        Pipkin.Cheer(3);
    }

    /// <summary>Each stays on his side, or they would bump into each other.</summary>
    void Seat(Vector2 piglet, Vector2 pipkin)
    {
        var side = new Vector2(MathF.Sign(swimmers[Pipkin].Spot.X - swimmers[Guest].Spot.X), 1);
        (swimmers[Guest].Spot, swimmers[Pipkin].Spot) = (side * piglet, side * pipkin);
    }

    /// <summary>
    /// On a farm, what isn't needed at once is rolled up. It is as high as the barn, and the rooster crows on it. Then he hatches a potato, and that is baked. And at last
    /// there is mud that anybody would eat.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        Picture[] dishes = [Pictures.FriesBale.Recoloured(Palette.Red, Sauce), Pictures.HatchedPotato, Pictures.MudCake];
        var dish = ServeHot(dishes.InTurn(time), 0, ground: -500, high: 830, Layers.Friends + 1);
        _ = new Image(dish, Pictures.Rooster, 0, 480, 190, order: 1);
        Play(Effects.NoseTrumpet);
        Seat(piglet: new(-660, 10), pipkin: new(660, 10));
        return dish;
    }

    protected internal override Picture[] Ornaments => [Pictures.Rooster];

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);
}
