namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>A burger pulled out of the earth, a hedgehog on holiday, and a snail who is on his way to a leaf.</summary>
public sealed class VeggieBurgerGame : Game
{
    internal static readonly Vector2 AtFence = new(835, 113);
    /// <summary>For who has eaten a large one already.</summary>
    static readonly Picture smallBurger = Filling.Small("small veggie burger", Filling.BunBottom, Filling.Lettuce, Filling.Patty with { Layer = Mains.LayerPattyVeggie },
        Filling.Cheese, Filling.Tomato, Filling.BunTop);
    static readonly (Picture House, float Y)[] houses = [(Pictures.GreatBurger, -130), (Pictures.CheeseBun, -130), (Pictures.SoftIce, -80)];
    Holiday? spa;
    readonly Thing bed;                              // in which burgers grow
    Dictionary<Character, Growing> flowers = [];
    Image? lodger, sun;
    Mound? mound;

    public VeggieBurgerGame(App app) : base(app, Backgrounds.GardenTable, Faces.Hedgehog, Vessels.PlateWhite, 560)
    {
        Snail = new(this);
        Holiday = new(Guest);
        Frog = new(this, Faces.Frog, 0, 0, 150, Layers.Backdrop + 1);
        foreach (var (half, order) in new[] { (FlowerPot.Back, -1), (FlowerPot.Front, 5) })      // in which he sits
            _ = new Image(Frog, half, 0, -102, 175, order) { LetsPressesThrough = true };
        Burger = new(Dish, 0, 20, 360);
        Treat = bed = new(this) { IsFixed = true };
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
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Coral);
    protected internal override Picture? Herald => Pictures.Snail;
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

    /// <summary>The hedgehog has a slice for each of the frog's eyes, too: aah. At the third note or shape he lifts them, counts, and lets them flap shut.</summary>
    internal async Task Pamper(Character frog, int taken)
    {
        spa ??= new(frog, eyesApart: 79, eyesHigh: 71);
        if (taken < 2) await spa.Cool(Guest.Place);
        else await spa.Peek(new(400, -300));
    }

    /// <summary>From the ground, where somebody sits in a flower.</summary>
    protected override View PartyView { get; } = new(-390, new(1.6f), 0.7f);
    protected internal override Spot PlaceAtParty(int friend) => Growing.Place(2 * friend - 1, 0);
    protected override Tasting Taste(Thing treat) => new Mound.Digging(mound!);

    /// <summary>In this garden all take root who stand still for a moment. And the sun comes to have a look.</summary>
    protected override async Task Finale()
    {
        _ = new Image(Wall!, Garden.Cloud, 262, 402, 330, order: 2) { LetsPressesThrough = true };      // there is only one sun
        sun = new(this, Garden.Sun, 0, 900, 470, Layers.Friends - 2);
        Dish.IsVisible = false;
        mound = new(bed, Burger, smallBurger) { Position = new(0, -700) };
        Alongside(mound.MoveTo(0, 0, 0.6f, ease: Ease.Back));
        lodger = new(this, Pictures.Snail, -1300, -485, 170, Layers.Friends + 3) { LetsPressesThrough = true };
        flowers = Friends.Index().ToDictionary(static one => one.Item, one => new Growing(this, one.Item, 2 * one.Index - 1));
        Play(Effects.Whee);
        Alongside(Guest.Says(smallBurger, Voices.MorePlease));       // he has eaten one already
        Alongside(lodger.MoveTo(-330, -485, 0.6f));
        await sun.MoveTo(0, 415, 0.6f, ease: Ease.Back);
    }

    protected internal override Picture[] Wrapping => [Pictures.GreatSnail];

    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 110, 0.4f);
        if (!flowers.TryGetValue(friend, out var flower)) return;         // at a table
        flower.Grow();
        if (flower.IsTall) sun!.Picture = Garden.SunLaughing;
    }

    /// <summary>They are up there, and tickle the sun. So hot a day needs cucumber, also for the sun.</summary>
    protected internal override async Task LastBite()
    {
        for (var step = 0; flowers.Values.Any(static flower => !flower.IsTall); step++)
        {
            foreach (var flower in flowers.Values) flower.Grow();
            await After(0.15f);
        }
        sun!.Picture = Garden.SunLaughing;
        Alongside(sun.Shake(10, 0.8f));
        Play(Effects.Giggle);
        await InARow((int[])[-1, 1], 0.2f, side => new Image(sun, Vegetables.CucumberSlice, 64 * side, 22, 118, order: 1) { IsVisible = false }.PlumpIn(Effects.ButterPlop));
        Play(Effects.Victory);
        Alongside(mound!.MoveTo(0, -700, 0.3f, ease: Ease.In).AndGone());
        lodger!.IsVisible = false;                   // he comes again, and how!
    }

    /// <summary>
    /// Who has crept all the way for one leaf has grown on it, and needs a larger house: a burger. It is eaten over his head, and the next one is there already: one with
    /// cheese in all its turns, and then one to be licked.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var (look, y) = houses.InTurn(time);
        Play(Effects.NoseTrumpet, speed: 0.7f);
        var house = Serve(look, 50, y, 860, Layers.Friends + 3);
        _ = new Image(house, Pictures.GreatSnail, -70, -335 - y, 1300, order: -1);
        if (look != Pictures.SoftIce) _ = new Particles(house, Sprays.Steam, y: 250) { Flows = true };
        return house;
    }

    // Whatever the child does takes time, and the snail uses it.
    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        if (offer.IsForward) Snail.Creep();
    }
}
