namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    /// <summary>For muddy potatoes.</summary>
    internal static Ware WashTub { get; } = Ware.Bowl(Palette.Steel, Pictures.WashTubFront);
    static readonly Ware bathTub = Ware.Bowl(Palette.Crust, Pictures.WashTubFront.Recoloured(Palette.Steel, Palette.Crust));
    static readonly Collage last = new("box of fries", Mains.FrenchFriesBoxBack.Size,
        (Mains.FrenchFriesBoxBack, 0, 0, Mains.FrenchFriesBoxBack.Size.X), (Mains.FrenchFries, 0, 110, 330), (Mains.FrenchFriesBoxFront, 0, 0, Mains.FrenchFriesBoxBack.Size.X));
    /// <summary>Three peeled potatoes have room there.</summary>
    internal static readonly Vector2[] OnHat = [new(-64, 208), new(66, 212), new(0, 280)];
    /// <summary>Three handfuls make a heap: where they lie in it, from the back to the front.</summary>
    internal static readonly Vector2[] Handfuls = [new(0, 45), new(-100, -45), new(100, -45)];
    internal const float HandfulWide = 300;
    const float HeapWide = 500;
    static readonly Picture drop = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Sky);
    readonly Particles mud;

    public FriesGame(App app) : base(app, Backgrounds.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        _ = new Image(Dish, Pictures.Paper, -3, 33, 585);
        Fries = new(Dish, Heap(Mains.FrenchFries), 0, 0, HeapWide, order: 2);
        Pepper = new(Fries, Heap(Pictures.PepperStrewn), width: HeapWide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Dip = new(Dish, 205, -10, 160, order: 5);
        Glass = new(Dish, Ware.Glass, 0, 0, 160, order: 4);
        SetTray();
        Fries.IsVisible = Glass.IsVisible = false;
        Bath = new(this, bathTub, 0, -200, 700, order: 3) { IsVisible = false };
        Bath.Fill(Palette.Chocolate).Stand();
        mud = new(Bath, Sprays.Spatter(Pictures.MudSplat) with { Width = (70, 30), Speed = (500, 1000) }, Bath.Middle.X, Bath.Middle.Y, order: 3);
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

    /// <summary>What the piglet came for.</summary>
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

    protected override Tasting Taste(Thing treat) => new Encore(10, Throw);

    /// <summary>All is eaten. But what did he really come for? In he jumps.</summary>
    protected override async Task Finale()
    {
        Guest.Resize(Vector2.One);
        Alongside(PigletsMud.WashOff());
        Alongside(PipkinsMud.WashOff());
        await Bath.DropIn();
        Play(Effects.Whee);
        Guest.PutOn(Bath.Inside);
        (Guest.Order, Guest.IsOnTop) = (Layers.Surface, true);
        await Guest.JumpTo(Bath.Middle + new Vector2(0, Guest.Extent.Y - 100), 330, 0.7f);
        Guest.IsOnTop = false;
        Splash(30);
    }

    void Splash(int lumps)
    {
        Play(Effects.Splash, speed: 0.8f);
        mud.Burst(lumps);
        Bath.Squash(0.1f, 0.4f);
    }

    /// <summary>Whoever is touched throws mud at the other, until no more will stick.</summary>
    async Task Throw(Character friend)
    {
        var target = friend == Guest && !PipkinsMud.IsFull || PigletsMud.IsFull ? PipkinsMud : PigletsMud;
        Splash(6);
        friend.Cheer();
        await target.Hit(Bath.Place + new Vector2(0, 100));
    }

    /// <summary>It rains, and he is as pink as ever. Oh no! But there is still one box of fries.</summary>
    protected internal override async Task LastBite()
    {
        var cloud = new Image(this, Garden.Cloud, 1400, 545, 700, order: Layers.Controls - 2) { LetsPressesThrough = true };
        await cloud.SlideTo(0, 0.6f);
        var rain = new Particles(cloud, Sprays.Falling(drop) with { Area = new(1000, 40), Life = (0.9f, 1.2f) }, order: -1) { Flows = true };
        Play(Effects.Splash);
        await Task.WhenAll(PigletsMud.WashOff(), PipkinsMud.WashOff());
        rain.Flows = false;
        Play(Effects.Squeak, speed: 0.8f);
        Guest.OpenMouth(1);
        Alongside(cloud.SlideTo(-1400, 0.8f).AndGone());
        await After(0.8f);
        var box = new Image(Guest.Right.Paw, last, 0, 95, 210, order: -1);
        var fries = new Particles(box, Sprays.Spatter(Vegetables.PotatoChipGolden), y: 110);
        box.WhenTouched = () =>
        {
            fries.Burst(5);
            Guest.OpenMouth(0.4f);
            Play(Effects.BiteCrunchy);
        };
        Guest.Right.IsClosed = true;
        Alongside(Guest.Right.Raise(235, -30));
        Guest.Cheer(3);
    }

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);
}
