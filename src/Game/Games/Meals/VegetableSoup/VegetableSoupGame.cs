namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>A pot of soup on a rainy afternoon, with a frog outside.</summary>
public sealed class VegetableSoupGame : Game
{
    public VegetableSoupGame(App app) : base(app, Backgrounds.Kitchen, Faces.Frog, Vessels.PlateTeal, 700)
    {
        Window = new(this, 150, 240) { Scale = new(1.46f) };                    // nearly all of the wall
        Bowl = new(Dish, Ware.SoupBowl with { Front = Pictures.TubFront }, 0, 112, 560);
        Soup = Bowl.Fill(Palette.Orange);
        Garnish = new(Bowl, (Vegetables.CarrotSlice, 0.28f, -0.3f, 0.06f), (Vegetables.CapsicumGreenSlice, 0.28f, -0.1f, 0.09f), (Vegetables.TomatoSlice, 0.28f, 0.12f, 0.08f),
            (Vegetables.OnionSlice, 0.26f, 0.31f, 0.05f), (Vegetables.TomatoSlice, 0.28f, -0.19f, -0.03f), (Vegetables.CarrotSlice, 0.28f, 0.2f, -0.04f));
        foreach (var piece in Garnish.Floating) piece.IsSoft = true;         // where it dips in
    }

    internal RainyWindow Window { get; }
    internal Vessel Bowl { get; }
    internal Content Soup { get; }
    internal SoupGarnish Garnish { get; }
    /// <summary>Both of them get into the bath, while the party already begins.</summary>
    internal Task Splash { get; private set; } = Task.CompletedTask;
    /// <summary>In the bath.</summary>
    internal Image? Duck { get; private set; }
    /// <summary>The frog's, once he is in.</summary>
    internal Tongue? Tongue { get; private set; }
    protected internal override Hearth Hearth { get; } = new(Pictures.TiledStove, Pictures.TiledStoveGlowing);
    public override string EventName => "Soup";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.BathDuck;
    protected override Panel[] LayTables() => [new Cooking(this)];
    /// <summary>What is a bath without a duck?</summary>
    protected override Task Finale()
    {
        Tongue!.DrawIn();                            // nobody leaps with his tongue out
        Alongside(Splash = GetIn());
        var duck = Duck = new Image(Bowl.Inside, Pictures.BathDuck, 0, Bowl.Middle.Y + 16, 128, order: Layers.Falling);
        duck.WhenTouched = () =>
        {
            Play(Effects.Squeak);
            duck.Hop(60);
            duck.Wobble(20);
        };
        Play(Effects.Squeak);
        Alongside(RunOver());
        Window.Clear();
        return Task.CompletedTask;
    }

    async Task GetIn()
    {
        await Task.WhenAll(Bath.GetIn(this, Guest, 1, delay: 0), Bath.GetIn(this, Pipkin, -1, delay: 0.35f));
        await Until(() => Array.TrueForAll(Garnish.Floating, static piece => piece.Position == piece.Rest));      // all of it has come up
    }

    /// <summary>So much soup, and then two friends in it.</summary>
    async Task RunOver()
    {
        var soup = new Image(Bowl, Pictures.Overflow, width: Bowl.Width, order: 2) { FillFrom = FillFrom.Top, Fill = 0, IsSoft = true, LetsPressesThrough = true };
        await Splash;
        await soup.FillTo(1, 1.2f);
    }

    /// <summary>All that is in the bath goes up and down with the soup.</summary>
    internal void Float(float way, float seconds)
    {
        foreach (var thing in (Thing[])[.. Friends, Duck!, .. Garnish.Floating])
            if (!thing.IsOnTop && (thing is Character || thing.Parent == Bowl.Inside)) thing.MoveTo(thing.Rest + new Vector2(0, way), seconds);
    }

    protected override Tasting Taste(Thing treat) => new Bath(this);

    /// <summary>In from the rain it hops, wet through.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 3, height: 80, each: _ => Play(Effects.Bubble));
        Celebration.Burst(thing.Place, 1);
    }

    /// <summary>It squeaks like a clean window.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>What smells so good? Even a frog comes in for that.</summary>
    internal async Task ComeIn()
    {
        await Window.LookIn();
        await Window.LetIn(new(760, 150));
        Tongue = new(Guest);
    }

    /// <summary>Half a tub is no bath. Out of the shower it rains soup: what could be better for a frog?</summary>
    protected internal override async Task LastBite()
    {
        var shower = new Image(Bowl, Pictures.SoupShower, 22, 215, 200, order: -2);
        var drops = Sprays.Spatter(Interface.OilDrop) with { Width = (44, 30), Speed = (20, 90), Direction = -90, Spread = 40, Area = new(60, 6), Rate = 30 };
        var rain = new Particles(shower, drops, x: -7, order: 1);
        await shower.PopUp();
        rain.Flows = true;
        Play(Effects.Splash);
        Soup.SinkTo(1, 1.5f);
        Float(Bath.Deep, 1.5f);
        foreach (var friend in Friends) Alongside(new Image(friend, Interface.SoapBubble, 0, 0.9f * friend.Extent.Y, 170, order: 3).PopUp());
        await After(1.2f);
        (Picture Picture, float X)[] hidden = [(Vegetables.CarrotSlice, -46), (Vegetables.CapsicumYellowSlice, 46), (Vegetables.CornSlice, -16), (Vegetables.TomatoSlice, 18)];
        await InARow(hidden, 0.1f, one =>
            new Image(Bowl.Inside, one.Picture, one.X, Bowl.Middle.Y - 42 + MathF.Abs(one.X) / 4, 96, order: Layers.Falling + 1).PopUp());
        rain.Flows = false;
        Guest.Cheer(2);
    }

    static readonly Drawing[] swimmers = [Pictures.GreatToast, Pictures.BreadWhale, Pictures.GreatSponge];

    /// <summary>
    /// The shower runs and runs: soon the kitchen is a sea of soup, and the tub a ship. A raft of toast swims by, then a whale of bread, then a sponge with foam.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0) _ = new Flood(this);
        var food = swimmers.InTurn(time);
        return Serve(food, 0, food == Pictures.BreadWhale ? -290 : -345, 1000, order: 5);
    }
}
