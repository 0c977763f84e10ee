namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A burger pulled out of the earth, a rabbit on holiday, and a snail who is on his way to a leaf.</summary>
public sealed class VeggieBurgerGame : Game
{
    internal const float Foot = 20;                  // of the burger, on its plate
    internal static readonly Vector2 AtFence = new(835, 113);
    Holiday? spa;

    public VeggieBurgerGame(App app) : base(app, Backgrounds.GardenTable, Faces.Rabbit, Vessels.PlateWhite, 560)
    {
        Snail = new(this);
        Holiday = new(Guest);
        Frog = new(this, Faces.Frog, 0, 0, 150, Layers.Backdrop + 1);
        foreach (var (half, order) in new[] { (FlowerPot.Back, -1), (FlowerPot.Front, 5) })      // in which he sits
            _ = new Image(Frog, half, 0, -102, 175, order) { LetsPressesThrough = true };
        Burger = new(Dish, 0, Foot, 360);
        Treat = Dish;
    }

    internal static Ware FlowerPot { get; } = Ware.Small(Palette.Orange, Pictures.FlowerPotFront);
    internal Snail Snail { get; }
    internal Holiday Holiday { get; }
    /// <summary>He looks over the garden fence until there is something to be paid.</summary>
    internal Character Frog { get; }
    internal Stack Burger { get; }
    /// <summary>What the patty is made of.</summary>
    internal Palette Patty { get; set; } = Palette.Lettuce;
    protected internal override int PartySide => -1;
    protected override bool HasBreaks => false;
    protected override bool IsSecondHelping => true;
    protected override IEnumerable<Thing> Food => [Burger];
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

    /// <summary>What is put into a flower pot takes root.</summary>
    protected internal override async Task Clear(Food slices, Vessel pot)
    {
        await pot.Catches(slices);
        slices.IsVisible = false;
        Alongside(new Flower(pot, slices.Picture).Grow());
    }

    /// <summary>The butterfly has room for it.</summary>
    protected internal override Task Pile(Image layer, Vector2 place, float size)
    {
        Play(Effects.Sparkle, speed: 1.3f);
        layer.TurnTo(0, 0.2f);
        layer.ScaleTo(size, 0.3f);
        return layer.RideTo(place, Garden.Butterfly, 210, above: 75, high: 130, seconds: 0.5f);
    }

    /// <summary>The rabbit has a slice for each of the frog's eyes, too: aah. At the third note or shape he lifts one, counts, and lets it flap shut.</summary>
    internal async Task Pamper(Character frog, int taken)
    {
        spa ??= new(frog, eyesApart: 79, eyesHigh: 71);
        if (taken < 2) await spa.Cool(Guest.Place);
        else await spa.Peek(new(400, -300));
    }

    /// <summary>Round a burger one can race.</summary>
    protected override Task Finale() => Snail.Race(Dish);

    /// <summary>The less is left of it, the faster.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Alongside(Snail.Race(Dish));
        return base.HandOver(mouthful, friend);
    }

    /// <summary>Who has won stands on the highest step, and that is a hat. To him comes whoever has been flying about here.</summary>
    protected internal override async Task LastBite()
    {
        await Snail.Dine(Dish, Holiday.GiveAway);
        Alongside(InARow(Enumerable.Range(0, 5), 0.12f, BringBerry));
        await Snail.StandOn(Pipkin);
    }

    /// <summary>There are strawberries in this garden, too.</summary>
    async Task BringBerry(int i)
    {
        var place = new Vector2(98 * (i - 2), i % 2 == 0 ? 75 : 25);
        var berry = new Image(Dish, Sweets.Strawberry, 0, 700, 125, order: i % 2 == 0 ? 7 : 8);
        new Butterfly(Dish, 0, 770).FlyTo(Dish.ToScene(place + new Vector2(0, 70)));
        await berry.JumpTo(place, 190, 0.45f);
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
