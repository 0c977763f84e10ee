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
    static readonly Spray slips = new(Interface.Receipt) { Width = (140, 120), Life = (1.8f, 2.8f), Speed = (500, 1100), Spread = 50, Gravity = 700, Spin = 300 };

    // What fills the glass bowl at last.
    static readonly (Picture Look, float X, float Y, float Width)[] seconds =
    [
        (Sweets.IceCreamScoopOrange, 0, 135, 270), (Sweets.IceCreamScoopChocolate, -100, 225, 270), (Sweets.IceCreamScoopVanilla, 100, 225, 270),
        (Sweets.IceCreamScoopStrawberry, 0, 350, 280), (Sweets.Cherries, 12, 505, 165),
    ];
    Image? peg;                                      // on the dustbin's nose
    int taken;

    internal static Cart Barrow { get; } = new(Pictures.CartBack, Pictures.CartFront, 620, 6, 76, 2);

    public IceCreamShopGame(App app) : base(app, Backgrounds.MarketStall, Faces.Customer, Vessels.CakeStand, 680, Barrow, Pictures.WishSign)
    {
        Dustbin = new(this) { IsVisible = false };
        BehindCounter = new(this, 0, 243, 1920, 594, Layers.Friends - 1);
        Sundae = new(Dish);
        Wishes.AreShadows = true;
    }

    internal Dustbin Dustbin { get; }
    internal Crop BehindCounter { get; }
    internal Sundae Sundae { get; }
    public override Thing Bought => Dish;
    /// <summary>Mouths are so large that whole scoops fit in.</summary>
    protected override View PartyView => View.Near;
    protected override Tasting Taste(Thing treat)
    {
        foreach (var part in Sundae.Children.ToArray()) part.Order += 2;         // what stands behind is for them, too
        return new Nibbling(treat, [.. Sundae.Children], crumb: null, isLoose: true);
    }

    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() =>
        [new Sorting(this), new Stall(this, lists), new Tossing(this), new Beeping(this), new PaperFeast(this)];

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

    /// <summary>The dustbin has heard that there is a party. It gets the peg.</summary>
    protected override async Task Finale()
    {
        (Dish.IsVisible, Dish.Order) = (true, 1);
        await Dustbin.HopOnto(this, -800, -230);
        peg = new(Dustbin, Sorting.Peg, width: 50, order: 4) { Position = Dustbin.ToLocal(Guest.Place) };
        Play(Effects.Boing);
        await peg.JumpTo(Dustbin.Nose, 500, 0.45f);
        await Dustbin.Dance();
    }

    /// <summary>The cake stand tips over to whoever is to have it, and down it slides.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float steep = 14, rim = 330;
        var side = MathF.Sign(friend.Place.X);
        Play(Effects.Whee, 0.6f, speed: 1.4f);
        Dish.TurnTo(side * steep, 0.2f);
        mouthful.TurnTo(mouthful.Turn + 360 * side, 0.6f);
        await mouthful.MoveAlong([friend.ToLocal(new(side * rim, friend.Mouth.Y + 60)), friend.ToLocal(friend.Mouth)], 0.6f, ease: Ease.In);
        Dish.TurnTo(0, 0.5f, ease: Ease.Back);
    }

    protected internal override Task FirstBite() => Dustbin.Dance();

    /// <summary>
    /// The customer has bought more than anybody knew: a glass bowl full of ice cream for the empty stand, and a scoop for each hat. That smells so good that
    /// the dustbin needs no peg any more, and so glad is it that it loses its slips.
    /// </summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Whee);
        if (peg is not null) Alongside(peg.HopOff());
        new Particles(this, slips, Dustbin.Place.X, Dustbin.Place.Y + 150, order: Layers.Celebration).Burst(14);
        Alongside(Dustbin.Dance());
        var bag = Dish.ToLocal(Guest.ToScene(0.4f * Guest.Extent.X, -0.4f * Guest.Extent.Y));
        new Image(Dish, Vessels.BowlGlassBack, 0, 165, 480, order: 2).Squash(0.3f);
        new Image(Dish, Vessels.BowlGlassFront, 0, 165, 480, order: 8).Squash(0.3f);
        await InARow(seconds.Index(), 0.2f, async part =>
        {
            var (look, x, y, width) = part.Item;
            await new Image(Dish, look, width: width, order: 3 + part.Index) { Position = bag }.JumpTo(new(x, y), 300, 0.45f);
            Play(Effects.ButterPlop);
        });
        await InARow(Friends, 0.2f, async friend =>
        {
            var scoop = new Image(friend, Sweets.IceCreamScoopStrawberry, width: 110, order: 6) { Position = friend.ToLocal(Dustbin.Place), LetsPressesThrough = true };
            await scoop.JumpTo(new(0, (friend == Pipkin ? 0.7f : 0.35f) * friend.Extent.Y), 260, 0.5f, turn: 360);
            Play(Effects.ButterPlop);
            friend.Squash(0.12f);
        });
        await Dustbin.Dance();
    }
}
