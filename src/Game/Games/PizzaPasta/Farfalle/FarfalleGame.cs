namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Pasta with wings: the machine sets yellow butterflies free.</summary>
public sealed class FarfalleGame : Game
{
    // Of bows and tomatoes, of stuffed green shells, and of sweet noodles with vanilla sauce.
    static readonly Picture[] garden = [Pictures.GreatFlower, Pictures.GreatCaterpillar, Pictures.GreatSnail];

    public FarfalleGame(App app) : base(app, Backgrounds.ButterflyHouse, Faces.Cat, Vessels.PlatePink, 800)
    {
        _ = new Onlooker(Wall!, Pictures.Ladybird, -300, 20, 110, Effects.Whistle);
        Pasta = new(Dish, Mains.PastaBowHeap, 0, 88, 570, order: 30) { IsVisible = false, HasShadow = false };
        Tie = new(this);
        FillGaps(Pasta);
    }

    /// <summary>No plate shines through this heap.</summary>
    internal static void FillGaps(Item heap) => _ = new Image(heap, Mains.PastaBowHeap, 0.056f * heap.Width, 0.05f * heap.Width, 0.9f * heap.Width, order: -1);

    /// <summary>Boiled, on its plate.</summary>
    internal Item Pasta { get; }
    internal BowTie Tie { get; }
    /// <summary>A caterpillar sleeps under its hotplate. Who lives on leaves has green fire.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.CaterpillarStove, Pictures.CaterpillarStoveGlowing) { Knob = Pictures.Tummy, On = 0, Fire = Palette.Leaf };
    /// <summary>He collects butterflies, or they collect him.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Leaf);
    protected internal override Picture? Herald => Pictures.BathingBird;
    public override string EventName => "Pasta";
    /// <summary>There is nothing but air.</summary>
    protected override View PartyView { get; } = new(-420, new(1.65f), 0.8f);
    protected override Panel[] LayTables() => [new Teasing(this), new Fluttering(this), new Boiling(this), new Saucing(this)];

    /// <summary>Pipkin dangles it on a thread before the cat. She can't help it: one leap, and it is down.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.SwingIn(new Rope(this, Palette.Berry, 5));
        Guest.Hop(60);
        Play(Effects.DropSoft);
    }

    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    protected override Tasting Taste(Thing treat) => new GiantButterfly.Hunt((GiantButterfly)treat);

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        var (from, way) = (mouthful.Position, friend.ToLocal(friend.Mouth) - mouthful.Position);
        return mouthful.MoveAlong([from, from + 0.3f * way + new Vector2(0, 150), from + 0.5f * way, from + 0.75f * way + new Vector2(0, 170), from + way], 0.75f);
    }

    protected internal override int AtOnce => 3;

    protected internal override Task LastBite() => ((GiantButterfly)Treat!).Hatch();

    /// <summary>Butterflies live in gardens, and here all of it is pasta: a flower down to its petals, and who crawls there. Somebody in it was quicker.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var dish = Serve(garden.InTurn(time), 0, -160, 1180, Layers.Controls - 4);
        _ = new Onlooker(dish, Pictures.CocoonTickled, 0, -30, 400, Effects.Giggle) { Order = -1 };
        _ = new Particles(dish, Sprays.Steam, y: 240) { Flows = true };
        return dish;
    }

    protected override Task Finale()
    {
        var butterfly = new GiantButterfly(this);
        (Treat, Dish.IsVisible) = (butterfly, false);
        return butterfly.TakeWing();
    }
}
