namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    /// <summary>For muddy potatoes.</summary>
    internal static Ware WashTub { get; } = Ware.Bowl(Palette.Steel, Pictures.WashTubFront);
    const float HeapWide = 450;

    public FriesGame(App app) : base(app, Backgrounds.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        _ = new Image(Dish, Pictures.Paper, -3, 33, 585);
        Fries = new(Dish, Mains.FrenchFries, 0, 0, HeapWide, order: 2);
        Pepper = new(Fries, Pictures.PepperStrewn, width: HeapWide, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Dip = new(Dish, 165, -5, 150, order: 5);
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
        foreach (var (thing, x, y) in new (Thing, float, float)[] { (Fries, -90, 75), (Glass, 255, 125) })
        {
            thing.PutOn(Dish, x, y);
            (thing.IsVisible, thing.Scale, thing.Turn) = (true, Vector2.One, 0);
        }
    }

    protected override Picture Lid => Pictures.FlowerPot;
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

    /// <summary>Occupied! The worm looks out, and moves on with its house.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        var worm = new Image(cover, Pictures.Worm, 0, 0.2f * cover.Height, 0.16f * cover.Width, order: -1);
        await worm.MoveTo(0, 0.52f * cover.Height, 0.2f, ease: Ease.Back);
        for (var hop = 0; hop < 3; hop++)
        {
            Play(Effects.Boing, speed: 0.8f + 0.1f * hop);
            await cover.JumpTo(cover.Position + new Vector2(520, 0), 130, 0.25f);
        }
    }

    /// <summary>Nobody eats them without sauce.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        if (Dip.IsShown)
        {
            mouthful.IsOnTop = true;
            await mouthful.JumpTo(friend.ToLocal(Dip.Place + new Vector2(0, 50)), 90, 0.3f);
            Play(Effects.ButterPlop);
            Dip.Squash();
        }
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 60, 0.4f);
    }

    /// <summary>The worm's house comes back, down over his ears. The mud that was in it stays on his face.</summary>
    protected internal override async Task LastBite()
    {
        var pot = new Image(this, Pictures.FlowerPot, 1200, 200, 480) { IsOnTop = true, LetsPressesThrough = true };
        Play(Effects.Boing);
        await pot.JumpTo(Guest.Position + new Vector2(0, 60), 260, 0.5f);
        Play(Effects.ButterPlop, speed: 0.7f);
        Alongside(PigletsMud.Cover(pot.Place));
        _ = new Image(Guest, Pictures.Worm, 20, 215, 85, order: -1) { LetsPressesThrough = true };      // it stays, too
        await Guest.Squash(0.25f, 0.6f);
        Play(Effects.Boing, speed: 1.2f);
        Guest.Cheer(3);
        await pot.JumpTo(new(1300, 100), 260, 0.6f);
    }

    protected override Tasting Taste(Thing treat) => new Meal(new Nibbling(treat, [Fries], Crumb, mouthful: 75), Glass);

    /// <summary>Clean faces for the party, all but the tip of a snout.</summary>
    protected override Task Finale()
    {
        Play(Effects.Splash);
        _ = new Image(Guest, Splash, 0, -28, 52, order: 1) { LetsPressesThrough = true };
        Alongside(PigletsMud.WashOff());
        Alongside(PipkinsMud.WashOff());
        return Task.CompletedTask;
    }

    /// <summary>It comes off with a smack.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Kiss);

    /// <summary>Whoever touches the glass means the juice, and all else means the fries, while there are any.</summary>
    sealed class Meal(Nibbling fries, Vessel glass) : Tasting
    {
        readonly Sipping juice = new(glass);

        public override bool IsOver => fries.IsOver && juice.IsOver;

        public override Task Give(Character friend, Vector2? near)
        {
            var place = near ?? friend.Place;
            return !glass.Frames(place) && fries.Take(place) is { } handful ? friend.Taste(handful)
                : juice.IsDry ? fries.Give(friend, near) : juice.Give(friend, near);
        }
    }
}
