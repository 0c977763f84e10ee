namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    /// <summary>For sticks of potato, and for whoever wants to bathe.</summary>
    internal static Ware Tub { get; } = Ware.Bowl(Palette.Sky, Pictures.WashTubFront);
    static readonly Collage last = new("box of fries", Mains.FrenchFriesBoxBack.Size,
        (Mains.FrenchFriesBoxBack, 0, 0, Mains.FrenchFriesBoxBack.Size.X), (Mains.FrenchFries, 0, 110, 330), (Mains.FrenchFriesBoxFront, 0, 0, Mains.FrenchFriesBoxBack.Size.X));
    /// <summary>Three peeled potatoes have room there.</summary>
    internal static readonly Vector2[] OnHat = [new(-64, 208), new(66, 212), new(0, 280)];
    /// <summary>Three handfuls make a heap: where they lie in it, from the back to the front.</summary>
    internal static readonly Vector2[] Handfuls = [new(0, 45), new(-100, -45), new(100, -45)];
    internal const float HandfulWide = 300;
    const float HeapWide = 500;
    // A row of them is as wide as the bath tub.
    static readonly Collage row = new("row of fries", new(620, 230), [.. new[] { -185, 185, 0 }.Select(static x => (Mains.FrenchFries, (float)x, x == 0 ? -5f : -20, 270f))]);
    // As high as the bath tub, and he sits on its top.
    static readonly Vector2[] slopes = [new(0, 118), new(-112, 35), new(112, 35), new(0, 0), new(-232, -95), new(232, -95), new(-80, -70), new(80, -70), new(0, -120)];
    static readonly Collage mountain = new("mountain of fries", new(800, 440), [.. slopes.Select(static place => (Mains.FrenchFries, place.X, place.Y, 330f))]);
    readonly Image[] rows;                           // of fries, behind whoever sits in there and before him
    readonly Particles splashes;
    Image? cup;                                      // of fries, in the piglet's paw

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
        Bath = new(this, Tub, 0, -200, 700, order: 3) { IsVisible = false };
        rows = [new(Bath.Inside, row, 0, Bath.Middle.Y + 35, 560), new(Bath.Inside, row, 0, Bath.Middle.Y - 30, 600, order: Layers.Surface + 1)];
        _ = new Onlooker(Wall!, Pictures.Rooster, -366, 352, 120, Effects.NoseTrumpet);
        splashes = new(Bath, Sprays.Spatter(Vegetables.PotatoChipGolden) with { Width = (90, 60), Speed = (500, 1000) }, Bath.Middle.X, Bath.Middle.Y, order: 3);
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

    /// <summary>Better than any mud: it is full of fries.</summary>
    internal Vessel Bath { get; }

    /// <summary>Fries and juice stand on the tray, wherever they have been.</summary>
    internal void SetTray()
    {
        foreach (var (thing, x, y) in new (Thing, float, float)[] { (Fries, -85, 85), (Glass, 255, 125) })
        {
            thing.PutOn(Dish, x, y);
            (thing.IsVisible, thing.Scale, thing.Turn) = (true, Vector2.One, 0);
        }
    }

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

    protected override Tasting Taste(Thing treat) => new Encore(12, Feed);

    /// <summary>Fries for all, out of a cup as large as a friend. And what would be better than a bath in mud? In he jumps.</summary>
    protected override async Task Finale()
    {
        Guest.Resize(Vector2.One);
        PigletsMud.StayOnHat();
        PipkinsMud.StayOnHat();
        cup = new(Guest.Right.Paw, last, 0, 130, 330, order: -1);
        Guest.Right.IsClosed = true;
        Alongside(Guest.Right.Raise(225, -60));
        await Bath.DropIn();
        Play(Effects.Whee);
        Guest.PutOn(Bath.Inside);
        (Guest.Order, Guest.IsOnTop) = (Layers.Surface, true);
        await Guest.JumpTo(Bath.Middle + new Vector2(0, Guest.Extent.Y - 100), 330, 0.7f);
        Guest.IsOnTop = false;
        Splash(30);
    }

    void Splash(int fries)
    {
        Play(Effects.Splash, speed: 0.8f);
        splashes.Burst(fries);
        Bath.Squash(0.1f, 0.4f);
    }

    /// <summary>A handful flies out of the cup, and with each one more out of the bath, for the other's hat.</summary>
    async Task Feed(Character friend)
    {
        var fries = new Image(this, Mains.FrenchFries, width: 190, order: Layers.Controls - 1) { Position = cup!.ToScene(0, 120), LetsPressesThrough = true };
        cup.Squash(0.1f, 0.3f);
        Splash(4);
        foreach (var thing in (Thing[])[.. rows, Guest]) thing.MoveTo(thing.Rest - new Vector2(0, 10), 0.3f);        // so many are gone
        Alongside((friend == Guest ? PipkinsMud : PigletsMud).Hit(Bath.Place + new Vector2(0, 100), Vegetables.PotatoChipGolden));
        await friend.Taste(fries);
    }

    /// <summary>The bath is empty, and now it rains. But no: it rains fries, a whole mountain, and he comes up on its top.</summary>
    protected internal override async Task LastBite()
    {
        var cloud = new Image(this, Garden.Cloud, 1400, 545, 700, order: Layers.Controls - 2) { LetsPressesThrough = true };
        Guest.OpenMouth(1);
        await cloud.SlideTo(0, 0.5f);
        var rain = new Particles(cloud, Sprays.Falling(Vegetables.PotatoChipGolden) with { Area = new(1000, 40), Life = (0.9f, 1.2f) }, order: -1) { Flows = true };
        Play(Effects.Sprinkle);
        var fries = new Image(Bath.Inside, mountain, 0, Bath.Middle.Y - 60, 690, order: Layers.Surface + 1) { Scale = new(0.4f) };
        Guest.MoveTo(0, Bath.Middle.Y + 262, 1.1f);
        fries.ScaleTo(1, 1.1f);
        await fries.MoveTo(0, Bath.Middle.Y + 8, 1.1f);
        rain.Flows = false;
        Alongside(cloud.SlideTo(-1400, 0.8f).AndGone());
        Alongside(InARow([-500f, 500], 0.15f, x => new Item(this, Fries.Picture, x, -360, 430, order: Layers.Friends + 2) { IsVisible = false, IsLoose = false }.DropIn()));
        Guest.Cheer(3);
        Pipkin.Cheer(3);
        await Bath.Squash(0.15f, 0.5f);
    }

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);
}
