namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    /// <summary>For muddy potatoes.</summary>
    internal static Ware WashTub { get; } = Ware.Bowl(Palette.Steel, Pictures.WashTubFront);
    static readonly Ware bathTub = Ware.Bowl(Palette.Crust, Pictures.WashTubFront.Recoloured(Palette.Steel, Palette.Crust));
    static readonly Collage last = new("box of fries", Mains.FrenchFriesBoxBack.Size,
        (Mains.FrenchFriesBoxBack, 0, 0, Mains.FrenchFriesBoxBack.Size.X), (Mains.FrenchFries, 0, 110, 330), (Mains.FrenchFriesBoxFront, 0, 0, Mains.FrenchFriesBoxBack.Size.X));
    const float HeapWide = 510;

    public FriesGame(App app) : base(app, Backgrounds.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        _ = new Image(Dish, Pictures.Paper, -3, 33, 585);
        Fries = new(Dish, Mains.FrenchFries, 0, 0, HeapWide, order: 2);
        Pepper = new(Fries, Pictures.PepperStrewn, width: HeapWide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Dip = new(Dish, 205, -10, 160, order: 5);
        Glass = new(Dish, Ware.Glass, 0, 0, 160, order: 4);
        SetTray();
        Fries.IsVisible = Glass.IsVisible = false;
    }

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

    /// <summary>A drop of it.</summary>
    internal Picture Splash { get; set; } = Pictures.MudSplat;

    /// <summary>Fries and juice stand on the tray, wherever they have been.</summary>
    internal void SetTray()
    {
        foreach (var (thing, x, y) in new (Thing, float, float)[] { (Fries, -50, 88), (Glass, 255, 125) })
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

    /// <summary>In it stamps through the mud, and leaves its prints on the table. The piglet looks at them with love.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 3, height: 70, each: _ => Print(thing));
        Guest.Smile();
    }

    void Print(Thing thing)
    {
        Play(Effects.ButterPlop);
        var foot = MathF.Max(thing.Rest.Y - 0.9f * thing.Extent.Y, Tabletop.Front + 30);
        var print = new Image(thing.Parent!, Pictures.HoofPrint, thing.Position.X, foot, 110, order: -1) { Scale = new(1, 0.4f), LetsPressesThrough = true };
        print.FadeTo(0, 1, delay: 0.8f);             // it dries
    }

    protected override bool IsSecondHelping => true;
    protected override IEnumerable<Thing> Food => [Fries];

    /// <summary>Nothing is left on the tray. But what stands there? So much mud, and nobody in it? In he jumps, with the last fries.</summary>
    protected internal override async Task LastBite()
    {
        var tub = new Vessel(this, bathTub, 0, -200, 700, order: 3) { IsVisible = false };
        tub.Fill(Palette.Cocoa).Stand();
        _ = new Image(tub, Pictures.HoofPrint, 0, -130, 130, order: 5);
        Dish.Leave();
        await tub.DropIn();
        Play(Effects.Whee);
        Guest.PutOn(tub.Inside);
        (Guest.Order, Guest.IsOnTop) = (Layers.Surface, true);
        await Guest.JumpTo(tub.Middle + new Vector2(0, Guest.Scale.Y * Guest.Extent.Y - 100), 330, 0.7f);
        Guest.IsOnTop = false;
        Play(Effects.Splash);
        new Particles(tub, Sprays.Spatter(Pictures.MudSplat) with { Width = (90, 40), Speed = (500, 1100) }, tub.Middle.X, tub.Middle.Y, order: 3).Burst(30);
        Alongside(PigletsMud.Cover(tub.Place));
        _ = new Image(Guest.Right.Paw, last, 0, 95, 210, order: -1);
        Guest.Right.IsClosed = true;
        Alongside(Guest.Right.Raise(235, -30));
        Guest.Cheer(3);
        await tub.Squash(0.2f, 0.7f);
    }

    /// <summary>Clean faces for the party, all but the tip of a snout.</summary>
    protected override Task Finale()
    {
        Play(Effects.Splash);
        _ = new Image(Guest, Splash, 0, -28, 52, order: 1) { LetsPressesThrough = true };
        return Task.WhenAll(PigletsMud.WashOff(), PipkinsMud.WashOff());
    }

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);
}
