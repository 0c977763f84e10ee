namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>A burger that drips with cheese, for a penguin who has never chewed in his life.</summary>
public sealed class CheeseBurgerGame : Game
{
    static readonly Vector2 jukebox = new(-692, 270);
    static readonly Ware sundaeDish = Ware.Small(Palette.Pink, Pictures.SundaeDishFront) with { Surface = (0, 0.15f, 0.7f) };
    readonly Vessel cherries;
    readonly Image stool;                            // on which they stand
    readonly DriveIn car;

    public CheeseBurgerGame(App app) : base(app, Backgrounds.NeonDriveIn, Faces.Penguin, Vessels.PlateCoral, 560)
    {
        (Gullet, Burger, cherries) = (new(Guest), new(Dish, 0, 20, 380), new(this, sundaeDish, 815, -175, 200));
        stool = new(this, Pictures.Stool, 815, -335, 165, order: -1) { LetsPressesThrough = true };
        Treat = car = new(this);
        _ = new Jukebox(this, Wall!, jukebox);
        foreach (var x in (int[])[-48, 48, 0]) cherries.Piece(Sweets.Cherry, 92, new(x, 22)).Stand();
    }

    /// <summary>For records, and for whatever else is round and thin.</summary>
    internal static Ware[] Sleeves { get; } = [.. new[] { Palette.Pink, Palette.Butter, Palette.Sky }.Select(static colour =>
        new Ware(Pictures.SleeveBack.Recoloured(Palette.Pink, colour), Pictures.SleeveFront.Recoloured(Palette.Pink, colour)) { Surface = (0, 0.1f, 0.9f) })];
    internal Gullet Gullet { get; }
    internal Stack Burger { get; }
    internal PattyKind Patty { get; set; } = PattyKind.All[0];
    internal bool HasCherries { set => cherries.IsVisible = stool.IsVisible = value; }

    /// <summary>The jukebox plays whatever goes onto a burger: three records on a rail, each with something to choose on it.</summary>
    internal static TrayLook Records(float x) =>
        TrayLook.Held(Pictures.Record, 215, 3, y: -14, size: 118, new(x, 412)) with { Shut = jukebox, Gone = jukebox, Grows = true, Noise = Effects.Chime };

    public override string EventName => "Cheese Burger";
    /// <summary>Whatever was cut on a record still turns.</summary>
    protected internal override async Task Clear(Food slices, Vessel bowl)
    {
        slices.TurnTo(slices.Turn + 360, 0.25f);
        await bowl.Catches(slices);
    }

    protected override Panel[] LayTables() => [new Frying(this), new Slicing(this), new Building(this), new Feeding(this)];

    /// <summary>The penguin can't wait. He drums on the counter, and with every beat it hops nearer.</summary>
    protected override Task Bring(Thing thing) => thing.HopIn(hops: 4, height: 55, each: _ =>
    {
        Play(Effects.KnockOnce);
        Guest.Hop(14, 0.14f);
    });

    /// <summary>It still trembles.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Shudder);

    /// <summary>It wobbles like a coin, and stands.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        layer.TurnTo(0, 0.15f);
        layer.ScaleTo(size, 0.15f);
        await layer.MoveTo(place, 0.2f, ease: Ease.In);
        Play(Effects.KnockOnce);
        layer.Wobble(8, 0.4f);
    }

    /// <summary>While he waits, the child may give him a cherry.</summary>
    internal void OfferCherries() => Allow(cherries.Pressed().TakesBack(), GiveCherry);

    internal void GiveCherry() => Alongside(Gullet.Snap(Sweets.Cherry, from: cherries.Place));

    /// <summary>That was one gulp. There is one more, on the bonnet, and whoever wants some gets in.</summary>
    protected override async Task Finale()
    {
        await Gullet.Digest();
        HasCherries = false;
        car.Load(Burger);
        (car.IsVisible, car.Position) = (true, new(0, -1100));
        Play(Effects.NoseTrumpet);
        await car.MoveTo(0, 0, 0.5f, ease: Ease.Back);
        await InARow(Friends, 0.15f, friend => car.TakeOn(friend, friend == Guest ? 1 : -1));
    }

    protected internal override Picture[] Refills => [Pictures.CheeseWheel];
    protected override IEnumerable<Thing> Food => [Burger];

    /// <summary>Over the windscreen it flies, and what drips from it hits that.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 200, 0.45f);
        Alongside(car.Splash(friend == Guest ? Pipkin : Guest));
    }

    protected internal override Task LastBite() => car.LoseWheel(Guest);
}
