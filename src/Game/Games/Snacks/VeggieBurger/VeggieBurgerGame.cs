namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A burger pulled out of the earth, a rabbit on holiday, and a snail who is on his way to a leaf.</summary>
public sealed class VeggieBurgerGame : Game
{
    internal static readonly Vector2 AtFence = new(835, 113);
    /// <summary>For who has eaten a large one already.</summary>
    static readonly Picture smallBurger = Filling.Small("small veggie burger", Filling.BunBottom, Filling.Lettuce, Filling.Patty with { Layer = Mains.LayerPattyVeggie },
        Filling.Cheese, Filling.Tomato, Filling.BunTop);
    Holiday? spa;
    readonly List<Thing> plants = [];
    Image? lodger;

    public VeggieBurgerGame(App app) : base(app, Backgrounds.GardenTable, Faces.Rabbit, Vessels.PlateWhite, 560)
    {
        Snail = new(this);
        Holiday = new(Guest);
        Frog = new(this, Faces.Frog, 0, 0, 150, Layers.Backdrop + 1);
        foreach (var (half, order) in new[] { (FlowerPot.Back, -1), (FlowerPot.Front, 5) })      // in which he sits
            _ = new Image(Frog, half, 0, -102, 175, order) { LetsPressesThrough = true };
        Burger = new(Dish, 0, 20, 360);
        Treat = Dish;
    }

    internal static Ware FlowerPot { get; } = Ware.Small(Palette.Orange, Pictures.FlowerPotFront);

    /// <summary>Whatever is planted there grows.</summary>
    internal static Vessel PotOfEarth(Panel panel, float x, float y, float width, int order = 1)
    {
        var pot = new Vessel(panel, FlowerPot, x, y, width, order);
        pot.Heap(Pantry.CocoaHeap, 0.95f).Stand();
        return pot;
    }

    internal Snail Snail { get; }
    internal Holiday Holiday { get; }
    /// <summary>He looks over the garden fence until there is something to be paid.</summary>
    internal Character Frog { get; }
    internal Stack Burger { get; }
    /// <summary>What the patty is made of.</summary>
    internal Palette Patty { get; set; } = Palette.Lettuce;
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
    [
        new Picking(this), new Slicing(this), new Frying(this), new Building(this), new Topping(this), new Saucing(this), new Eating(this),
        new Sowing(this),
    ];

    /// <summary>Up it grows in the beds, hops onto the table, and loses the leaf on its head.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Pop);
        var leaf = thing == Dish ? null : new Image(thing, Vegetables.BasilLeaf, 0, thing.Extent.Y, 90, order: 50) { LetsPressesThrough = true };
        await thing.JumpOut(new(thing.Place.X, Tabletop.Back + 60), height: 110);
        Play(Effects.DropSoft);
        leaf?.JumpTo(leaf.Position + new Vector2(130, -60), 60, 0.4f, turn: 200);
        leaf?.FadeTo(0, 0.2f, delay: 0.2f);
    }

    protected override void Taken(Thing thing) => Play(Effects.Peel);

    /// <summary>Up it grows on the way.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        layer.TurnTo(0, 0.2f);
        layer.ScaleTo(size, 0.4f, ease: Ease.Back);
        await layer.JumpTo(place, 190, 0.4f);
    }

    /// <summary>The rabbit has a slice for each of the frog's eyes, too: aah. At the third note or shape he lifts them, counts, and lets them flap shut.</summary>
    internal async Task Pamper(Character frog, int taken)
    {
        spa ??= new(frog, eyesApart: 79, eyesHigh: 71);
        if (taken < 2) await spa.Cool(Guest.Place);
        else await spa.Peek(new(400, -300));
    }

    /// <summary>The rabbit isn't the only one who likes such a burger: beside the plate somebody very small looks up at so many floors.</summary>
    protected override async Task Finale()
    {
        lodger = new(this, Pictures.Snail, -1300, -385, 190, Layers.Friends + 1) { LetsPressesThrough = true };
        Burger.ServeOn(Dish, 20);
        Play(Effects.Whee);
        lodger.Squash(0.15f, 0.7f);
        await lodger.MoveTo(-560, -385, 0.6f);
        Play(Effects.ButterPlop);
        await lodger.Squash(0.1f);
    }

    protected internal override Picture[] Wrapping => [Pictures.Stalk, FlowerPot.Front, FlowerPot.Back];
    protected internal override Picture[] Refills => [smallBurger];

    /// <summary>A crumb fell on either side of the plate, and in this garden everything takes root.</summary>
    protected internal override Task FirstBite() => InARow((int[])[-1, 1], 0.2f, side => Sprout(320 * side, 0, 0.85f));

    async Task Sprout(float x, float high, float size)
    {
        const int order = Layers.Friends + 2;
        var root = new Thing(this, x, -370, order) { Scale = Vector2.Zero };
        _ = new Image(root, Pictures.Stalk, 0, high / 2 + 75, 215, order: 1) { Scale = new(1, 1 + high / 265) };
        _ = new Image(root, smallBurger, 0, high + 245, 250, order: 2);
        plants.Add(root);
        foreach (var (half, above) in new[] { (FlowerPot.Back, -1), (FlowerPot.Front, 1) })
            Alongside(new Image(this, half, x, -430, 215, order + above) { IsVisible = false, LetsPressesThrough = true }.PopUp());
        Play(Effects.Whistle, speed: 0.8f + 0.3f * size);
        await root.ScaleTo(size, 0.5f, ease: Ease.Back);
    }

    /// <summary>Up they grow, one for each friend, and one with a view for the snail.</summary>
    protected internal override async Task LastBite()
    {
        lodger!.Hop(50);
        foreach (var plant in plants) plant.ScaleTo(1.15f, 0.5f, ease: Ease.Back);
        await Sprout(0, 90, 1.15f);
        Play(Effects.Victory);
        lodger.Hop(50);
    }

    /// <summary>They bow to the table, and each holds out something, for so many things.</summary>
    internal static TrayLook Sunflowers(int count, float x = 0) =>
        TrayLook.Held(Pictures.Sunflower, 212, count, y: -16, size: 112, open: new(x, 446)) with { Sway = 0.6f, Noise = Effects.Pop };

    // Whatever the child does takes time, and the snail uses it.
    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        if (offer.IsForward) Snail.Creep();
    }
}
