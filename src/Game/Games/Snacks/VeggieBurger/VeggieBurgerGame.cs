namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A burger pulled out of the earth, a rabbit on holiday, and a snail who is on his way to a leaf.</summary>
public sealed class VeggieBurgerGame : Game
{
    public VeggieBurgerGame(App app) : base(app, Backgrounds.GardenTable, Faces.Rabbit, Vessels.PlateWhite, 560)
    {
        Snail = new(this);
        Holiday = new(Guest);
        Burger = new(Dish, 0, 20, 360);
    }

    internal static Ware FlowerPot { get; } = Ware.Small(Palette.Orange, Pictures.FlowerPotFront);
    internal Snail Snail { get; }
    internal Holiday Holiday { get; }
    internal Stack Burger { get; }
    /// <summary>What the patty is made of.</summary>
    internal Palette Patty { get; set; } = Palette.Lettuce;
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
    [
        new Picking(this), new Slicing(this), new Frying(this), new Building(this), new Topping(this), new Saucing(this), new Eating(this),
        new Payment(this, Faces.Frog, Vegetables.Carrot),
    ];

    /// <summary>Up it grows in the beds, hops onto the table, and loses the leaf on its head.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Pop);
        var leaf = thing == Dish ? null : new Image(thing, Vegetables.BasilLeaf, 0, thing.Extent.Y, 90, order: 50) { LetsPressesThrough = true };
        await thing.JumpOut(new(thing.Place.X, Tabletop.Back + 60), height: 110);
        Play(Effects.DropSoft);
        if (leaf is not null) Alongside(Fall(leaf));
    }

    static async Task Fall(Image leaf)
    {
        Alongside(leaf.TurnTo(200, 0.4f));
        Alongside(leaf.FadeTo(0, 0.2f, delay: 0.2f));
        await leaf.JumpTo(leaf.Position + new Vector2(130, -60), 60, 0.4f);
        leaf.Remove();
    }

    protected override void Taken(Thing thing) => Play(Effects.Peel);

    protected override Task Finale()
    {
        Snail.IsVisible = true;
        return Task.CompletedTask;
    }

    /// <summary>They bow to the table, and each holds out something, for so many things.</summary>
    internal static TrayLook Sunflowers(int count) =>
        TrayLook.Held(Pictures.Sunflower, 212, count, y: -16, size: 112, open: new(0, 446)) with { Sway = 0.6f, Noise = Effects.Pop };

    // Whatever the child does takes time, and the snail uses it.
    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        if (offer.IsForward) Snail.Creep();
    }
}
