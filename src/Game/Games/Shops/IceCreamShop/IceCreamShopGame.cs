namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>A market stall with all that ice cream is made of, and a dustbin that hates rotten fruit.</summary>
public sealed class IceCreamShopGame : ShopGame
{
    static readonly Goods[][] lists =
    [
        [new(Pantry.MilkBottle, Voices.Milk, 2, Weight: 50), new(Pantry.CreamCarton, Voices.Cream, 3, Weight: 25), new(Pantry.SugarPack, Voices.Sugar, 1, Weight: 45),
            new(Pantry.HoneyJar, Voices.Honey, 4, Weight: 35, Size: 0.9f)],
        [
            new(Sweets.Strawberry, Voices.Strawberry, 2, Weight: 12, Size: 0.7f) { IsWeighed = true }, new(Sweets.Banana, Voices.Banana, 1, Weight: 18) { IsWeighed = true },
            new(Sweets.Mango, Voices.Mango, 3, Weight: 25, Size: 0.85f) { IsWeighed = true }, new(Sweets.Pineapple, Voices.Pineapple, 5, Weight: 40) { IsWeighed = true },
        ],
        [
            new(Pictures.Cones, Voices.IceCream, 1, Weight: 9), new(Pantry.SprinklesJar, Voices.Sprinkles, 2, Weight: 10),
            new(Pantry.ChocolateSauceBottle, Voices.Chocolate, 4, Weight: 30), new(Sweets.Cherries, Voices.Cherry, 2, Weight: 15, Size: 0.85f),
        ],
    ];
    static readonly Picture[] greats = [Pictures.Iceberg, Pictures.Wave, Pictures.Whale];
    // To the left and to the right of them.
    static readonly Picture[] icebergs =
        [Pictures.Iceberg.Recoloured(Palette.Pink, Palette.Pistachio).Recoloured(Palette.Cream, Palette.Pink), Pictures.Iceberg.Recoloured(Palette.Pink, Palette.Sky)];
    static readonly Spray slips = new(Interface.Receipt) { Width = (140, 120), Life = (1.8f, 2.8f), Speed = (500, 1100), Spread = 50, Gravity = 700, Spin = 300 };

    readonly SundaeGlass glass;
    Image? peg;                                      // on the dustbin's nose
    int taken;

    /// <summary>She has her trunk somewhere else.</summary>
    internal static Faces Trunkless { get; } = Faces.Elephant with
    {
        Idle = Pictures.ElephantIdleBlank, Hungry = Pictures.ElephantOpenMouthBlank, Blink = Pictures.ElephantBlink, Happy = Pictures.ElephantHappy,
        Chewing = Pictures.ElephantChewing, Chewing2 = Pictures.ElephantChewing2,
    };
    internal static Cart Barrow { get; } = new(Pictures.CartBack, Pictures.CartFront, 620, 6, 76, 2);

    public IceCreamShopGame(App app) : base(app, Backgrounds.IceCreamTown, Faces.Elephant, Barrow, Vessels.CakeStand, 680)
    {
        Dustbin = new(this) { IsVisible = false };
        BehindCounter = new(this, 0, 243, 1920, 594, Layers.Friends - 1);
        Swirl = new(Dish);
        Treat = glass = new(this);
        _ = new Onlooker(Wall!, Pictures.ScoopSnail, 20, 2, 130, Effects.Slurp);
    }

    internal Dustbin Dustbin { get; }
    internal Crop BehindCounter { get; }
    internal Swirl Swirl { get; }
    public override Thing Bought => Dish;
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White, Palette.Pink);
    protected internal override Picture? Herald => Pictures.ScoopSnail;
    protected override Tasting Taste(Thing treat) => new Swirl.Rocking(Swirl, glass);
    protected internal override int AtOnce => 2;

    protected override Panel[] LayTables() =>
        [new Sorting(this), new Stall(this, lists), new Diving(this), new SoftIce(this), new PaperFeast(this)];

    /// <summary>What is taken out of no packet is so fresh that it shines, and rings like glass.</summary>
    protected override void Taken(Thing thing)
    {
        this.PlayNote(Effects.GlassRing, taken++);
        Celebration.Burst(thing.Place, 5);
    }

    protected override void Refused(Thing item)
    {
        base.Refused(item);
        Dustbin.Refuse(item.Place);
    }

    /// <summary>All have climbed into the glass. The dustbin has heard of it, too, and gets the peg.</summary>
    protected override async Task Finale()
    {
        Dish.IsVisible = false;
        glass.IsVisible = true;
        glass.Take(Swirl);
        glass.Seat(Pipkin, -640, 130, 1.35f);
        glass.Seat(Guest, 640, 130, 1.35f);
        await Dustbin.HopInto(glass, -365, 45);
        peg = new(Dustbin, Garden.Peg, width: 50, order: 4) { Position = Dustbin.ToLocal(Guest.Place) };
        Play(Effects.Boing);
        await peg.JumpTo(Dustbin.Nose, 500, 0.45f);
    }

    /// <summary>Coil by coil it slides down the swirl.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Play(Effects.Whee, 0.6f, speed: 1.4f);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 130, 0.45f);
    }

    protected internal override Task FirstBite() => Dustbin.Dance();

    /// <summary>
    /// They have eaten their way down to the bottom, and licked the glass so clean that nothing holds them. It smells so good that the dustbin needs no peg any more, and
    /// so glad is it that it loses its slips.
    /// </summary>
    protected internal override async Task LastBite()
    {
        await InARow(glass.Scoops.Index(), 0.15f, scoop => Friends[scoop.Index / 2].Swallow(scoop.Item));
        if (peg is not null) Alongside(peg.HopOff());
        new Particles(this, slips, Dustbin.Place.X, Dustbin.Place.Y + 150, order: Layers.Friends - 1).Burst(14);
        await Dustbin.Dance();
        glass.LetSlide((Pipkin, 235), (Dustbin, 125), (Guest, 250));
    }

    /// <summary>They run into icebergs, and somebody has licked himself a cave in there. Then a wave rolls in, with a snail on top, and at last a whale.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0)
        {
            foreach (var (side, iceberg) in icebergs.Index())
                Alongside(new Image(this, iceberg, 1270 * side - 635, 166, 780, Layers.Friends - 2) { LetsPressesThrough = true }.PopUp());
            _ = new Onlooker(this, Faces.Penguin.Chewing, 30, 150, 330, Effects.Slurp) { Order = Layers.Friends - 2 };
            glass.Fill();
            Dustbin.Order = 2;                       // on the ice, and its face is free
        }
        glass.Lean(time % 2 == 0 ? 1 : -1);
        var great = Serve(greats.InTurn(time), 0, 271, 1000, Layers.Friends - 1);
        if (time % greats.Length == 1) _ = new Image(great, Pictures.ScoopSnail, -120, 285, 190, order: 1) { Turn = 12 };
        return great;
    }

    /// <summary>The penguin in there has some, too.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        if (mouthful % 3 == 0) rest.Nibble(rest.Place);
    }

    protected internal override Picture[] Ornaments { get; } = [Pictures.ScoopSnail];
}
