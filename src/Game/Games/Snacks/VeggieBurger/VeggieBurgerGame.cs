namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A burger pulled out of the earth, a rabbit on holiday, and a snail who is on his way to a leaf.</summary>
public sealed class VeggieBurgerGame : Game
{
    internal static readonly Vector2 AtFence = new(835, 113);
    readonly Thing track;                            // on an empty plate, seen from above
    Holiday? spa;

    public VeggieBurgerGame(App app) : base(app, Backgrounds.GardenTable, Faces.Rabbit, Vessels.PlateWhite, 560)
    {
        Snail = new(this);
        Holiday = new(Guest);
        Frog = new(this, Faces.Frog, 0, 0, 150, Layers.Backdrop + 1);
        foreach (var (half, order) in new[] { (FlowerPot.Back, -1), (FlowerPot.Front, 5) })      // in which he sits
            _ = new Image(Frog, half, 0, -102, 175, order) { LetsPressesThrough = true };
        Burger = new(Dish, 0, 20, 360);
        Treat = Dish;
        track = new(Dish, order: 2) { Scale = new(1, 1 / View.Down.Steep) };
    }

    internal static Ware FlowerPot { get; } = Ware.Small(Palette.Orange, Pictures.FlowerPotFront);
    internal Snail Snail { get; }
    internal Holiday Holiday { get; }
    /// <summary>He looks over the garden fence until there is something to be paid.</summary>
    internal Character Frog { get; }
    internal Stack Burger { get; }
    /// <summary>What the patty is made of.</summary>
    internal Palette Patty { get; set; } = Palette.Lettuce;
    protected internal override bool ServesFlat => true;
    protected override View PartyView => View.Down;
    protected override bool HasBreaks => false;
    protected override Tasting Taste(Thing treat) => new Encore(Snail.Rivals, async friend =>
    {
        Alongside(friend.Clap());
        await Snail.Race(track);
    });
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

    /// <summary>All is eaten, and an empty plate is a race track.</summary>
    protected override Task Finale() => Snail.Race(track);

    /// <summary>Who has won stands on the highest step, and that is a strawberry. To him comes whoever has been flying about here.</summary>
    protected internal override async Task LastBite()
    {
        await Snail.Dine(track, Holiday.GiveAway);
        Image[] berries = [.. Enumerable.Range(0, 5).Select(i => new Image(track, Sweets.Strawberry, 98 * (i - 2), 900, 125, order: i % 2 == 0 ? 7 : 8))];
        Alongside(InARow(berries.Index(), 0.12f, one => Bring(one.Item, one.Index % 2 == 0 ? 50 : -30)));
        await Snail.StandOn(berries[2]);
    }

    /// <summary>There are strawberries in this garden, too.</summary>
    async Task Bring(Image berry, float y)
    {
        var place = berry.Position with { Y = y };
        new Butterfly(track, 0, 770).FlyTo(track.ToScene(place + new Vector2(0, 70)));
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
