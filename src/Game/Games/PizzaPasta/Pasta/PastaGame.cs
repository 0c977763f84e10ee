namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Small, fat pasta made by crank, and a cat who only wanted the tin below all the others.</summary>
public sealed class PastaGame : Game
{
    internal const string ShapeKey = "Pasta";
    /// <summary>That was the cat's.</summary>
    internal static Ware Tin { get; } = Ware.Bowl(Palette.Honey, Pictures.PastaTinFront);
    /// <summary>A tin with a burner in its lid. Like any tin it has a ring to pull.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.TinStove, Pictures.TinStoveGlowing)
    {
        Knob = Pictures.RingPull, Seat = (0, -110, 200), On = 180,
        Lit = static tin => tin.Switch.RubbedOn(tin.Switch, 110, part => tin.Switch.Turn = 180 * part, tin.Heard(Effects.Peel)).OrPressed(tin.Switch).ShownAtOnce(),
    };

    readonly Particles dust;
    Belly? belly;                                    // the cat's, after the last joke

    public PastaGame(App app) : base(app, Backgrounds.GoldenTin, Faces.Cat, width: 700)
    {
        _ = new Onlooker(Wall!, Pictures.Snail, 235, 285, 125, Effects.Whistle);
        Tower = new(this);
        dust = new(this, Sprays.Cloud(Pantry.FlourPuff) with { Speed = (80, 320) }, order: 2);
        Meal = new(Dish, Shape.Served, 0, 108, 540, order: 2) { IsVisible = false };
    }

    internal Tower Tower { get; }
    internal Image Meal { get; }
    internal Shape Shape => Shape.All[Stored.Choice(ShapeKey, Shape.All.Length)];
    /// <summary>As ripe as what he picks.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Snail;
    public override string EventName => "Pasta";
    protected override bool HasBreaks => false;
    protected override View PartyView { get; } = new(-420, new(1.65f), 0.8f);
    protected override Panel[] LayTables() =>
    [
        new Kneading(this), new Cranking(this), new Blending(this), new Catching(this), new Cutting(this), new Boiling(this), new Frying(this), new Eating(this),
        new Feeding(this),
    ];

    /// <summary>She pulls at her tin, and something else falls down. She looks at the ceiling: it wasn't her.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.DropIn();
        Dust(thing.Place + new Vector2(0, thing.Extent.Y), 2);
        Guest.Glance(new(480, 900));
    }

    internal void Dust(Vector2 place, int puffs) => dust.Burst(puffs, place);

    protected override Task Finale()
    {
        var slide = new GiantPenne(this);
        (Treat, Dish.IsVisible) = (slide, false);
        return slide.SlideIn();
    }

    protected override Tasting Taste(Thing treat) => new GiantPenne.Fishing((GiantPenne)treat);
    protected internal override int AtOnce => 2;
    protected internal override async Task LastBite() => Invite((belly = await ((GiantPenne)Treat!).BeSwallowed()).Poke);

    /// <summary>On her belly there is room for more: a mountain of the child's own pasta, a lasagne like a house, and the fish that she has always wanted.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var feast = Serve(new[] { Shape.Mountain, Pictures.LasagneHouse, Pictures.PastaFish }.InTurn(time), 0, 60, 1000, order: 4);
        _ = new Particles(feast, Sprays.Steam, y: 270) { Flows = true };
        belly!.Carry(feast);
        return feast;
    }
}
