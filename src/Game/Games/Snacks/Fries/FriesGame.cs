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

    protected override bool IsSecondHelping => true;
    protected override IEnumerable<Thing> Food => [Fries];

    /// <summary>Nothing is left on the tray. But what stands there? So much foam, and nobody in it? In he jumps, with the last fries.</summary>
    protected internal override async Task LastBite()
    {
        var tub = new Vessel(this, bathTub, 0, -200, 700, order: 3) { IsVisible = false };
        tub.Fill(Palette.White).Stand();
        _ = new Image(tub.Inside, Pictures.Suds, tub.Middle.X, tub.Middle.Y - 75, 640, Layers.Surface + 1) { LetsPressesThrough = true };
        Dish.Leave();
        await tub.DropIn();
        Play(Effects.Whee);
        Guest.PutOn(tub.Inside);
        (Guest.Order, Guest.IsOnTop) = (Layers.Surface, true);
        await Guest.JumpTo(tub.Middle + new Vector2(0, Guest.Scale.Y * Guest.Extent.Y - 100), 330, 0.7f);
        Guest.IsOnTop = false;
        Play(Effects.Splash);
        new Particles(tub, Sprays.Suds with { Width = (90, 40), Speed = (500, 1100) }, tub.Middle.X, tub.Middle.Y, order: 3).Burst(30);
        Alongside(PigletsMud.Cover(tub.Place, Pictures.Foam));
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
        await tub.Squash(0.2f, 0.7f);
    }

    /// <summary>Clean faces for the party, whatever the juice and the sauces have done.</summary>
    protected override Task Finale()
    {
        Play(Effects.Splash);
        return Task.WhenAll(PigletsMud.WashOff(), PipkinsMud.WashOff());
    }

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);
}
