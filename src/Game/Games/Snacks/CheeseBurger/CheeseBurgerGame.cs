namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>A burger that drips with cheese, for a penguin who has never chewed in his life.</summary>
public sealed class CheeseBurgerGame : Game
{
    static readonly Vector2 jukebox = new(-692, 270);
    static readonly Ware sundaeDish = Ware.Small(Palette.Pink, Pictures.SundaeDishFront) with { Surface = (0, 0.15f, 0.7f) };
    static readonly (Picture Food, Picture? Dish)[] afters =
        [(Pictures.DriveBurger, null), (Pictures.CheeseFries, Pictures.FriesCarton), (Pictures.SundaeBoat, Pictures.SundaeBoatGlass)];
    readonly Vessel cherries;
    readonly Image stool;                            // on which they stand
    OpenCar? ride;

    public CheeseBurgerGame(App app) : base(app, Backgrounds.NeonDriveIn, Faces.Penguin, Vessels.PlateCoral, 560)
    {
        (Gullet, Burger, cherries) = (new(Guest), new(Dish, 0, 20, 380), new(this, sundaeDish, 815, -175, 200));
        stool = new(this, Pictures.Stool, 815, -335, 165, order: -1) { LetsPressesThrough = true };
        Car = new(this);
        _ = new Jukebox(this, Wall!, jukebox);
        foreach (var x in (int[])[-48, 48, 0]) cherries.Piece(Sweets.Cherry, 92, new(x, 22)).Stand();
    }

    /// <summary>For records, and for whatever else is round and thin.</summary>
    internal static Ware[] Sleeves { get; } = [.. new[] { Palette.Pink, Palette.Butter, Palette.Sky }.Select(static colour =>
        new Ware(Pictures.SleeveBack.Recoloured(Palette.Pink, colour), Pictures.SleeveFront.Recoloured(Palette.Pink, colour)) { Surface = (0, 0.1f, 0.9f) })];
    internal Gullet Gullet { get; }
    internal Stack Burger { get; }
    internal DriveIn Car { get; }
    internal PattyKind Patty { get; set; } = PattyKind.All[0];
    internal static Palette[] Cheeses { get; } = [Palette.Honey, Palette.Orange, Palette.Cream];
    /// <summary>What the child has chosen.</summary>
    internal Palette Cheese { get; set; } = Palette.Honey;
    /// <summary>They stand where the way on is going to be.</summary>
    internal bool HasCherries
    {
        set
        {
            foreach (var part in (Thing[])[cherries, stool]) part.ScaleTo(value ? 1 : 0, 0.25f);
        }
    }

    /// <summary>The jukebox has patties, too: three records on a rail, each with one on it.</summary>
    internal static TrayLook Records { get; } =
        TrayLook.Held(Pictures.Record, 215, 3, y: -14, size: 118, new(-60, 412)) with { Shut = jukebox, Gone = jukebox, Grows = true, Noise = Effects.Chime };

    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Pink);
    protected internal override Picture? Herald => Pictures.Flamingo;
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
        if (layer is not CheeseBurger.Cheese) layer.ScaleTo(size, 0.15f);      // that hangs over all edges
        await layer.MoveTo(place, 0.2f, ease: Ease.In);
        Play(Effects.KnockOnce);
        layer.Wobble(8, 0.4f);
    }

    /// <summary>While he waits, the child may give him a cherry.</summary>
    internal void OfferCherries()
    {
        HasCherries = true;
        Allow(cherries.Pressed().TakesBack(), GiveCherry);
    }

    internal void GiveCherry() => Alongside(Gullet.Snap(Sweets.Cherry, from: cherries.Place));

    /// <summary>Whoever is so full has to go for a drive. There is one more burger, and it hangs over the road.</summary>
    protected override async Task Finale()
    {
        Burger.PutOn(Dish);
        Burger.IsVisible = false;
        Alongside(Car.MoveTo(0, -1100, 0.5f, ease: Ease.In).AndGone());
        await Gullet.Digest();
        Treat = ride = new(this);
        Play(Effects.NoseTrumpet);
        await InARow(Friends, 0.2f, friend => ride.TakeOn(friend, friend == Guest ? 1 : -1));
    }

    /// <summary>From the road.</summary>
    protected override View PartyView { get; } = new(-330, new(1.47f), 1);
    protected override Tasting Taste(Thing treat) => new OpenCar.Driving(ride!);

    /// <summary>Down it falls.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        ride?.Bounce();
        await mouthful.MoveTo(friend.ToLocal(friend.Mouth), 0.35f, ease: Ease.In);
    }

    protected internal override Task LastBite() => ride!.LoseWheel(Guest);

    /// <summary>Whoever hangs from melted cheese belongs into a burger, with car and all. And into whatever else there is at a drive-in, with the child's own cheese.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float wide = 1380;
        var (food, vessel) = afters.InTurn(time);
        var dish = Serve(((Drawing)food).Recoloured(Palette.Honey, Cheese), 0, 0, wide);
        if (vessel is not null) _ = new Image(dish, vessel, width: wide, order: 1);
        return ride!.PutInto(dish);
    }

    protected internal override Picture[] Wrapping { get; } = [Pictures.FriesCarton, Pictures.SundaeBoatGlass];
}
