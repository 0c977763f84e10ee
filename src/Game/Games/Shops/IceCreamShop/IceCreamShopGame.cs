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
    static readonly (Picture Picture, float X, float Y, float Width, float Turn)[] sundae =
    [
        (Sweets.Banana, -185, 235, 270, 12), (Sweets.ConeWaffle, 150, 240, 240, 180), (Sweets.PineappleSlice, 265, 170, 190, 0),
        (Sweets.IceCreamScoopOrange, -185, 140, 300, 0), (Sweets.IceCreamScoopStrawberry, 185, 140, 300, 0), (Sweets.IceCreamScoopChocolate, 0, 125, 310, 0),
        (Sweets.IceCreamScoopVanilla, 0, 300, 290, 0), (Sweets.IceCreamSauceChocolate, 0, 300, 290, 0), (Sweets.IceCreamSprinkles, 0, 300, 290, 0),
        (Sweets.Cherries, 12, 465, 170, 0), (Sweets.Strawberry, 110, 50, 105, 12),
    ];

    int taken;

    public IceCreamShopGame(App app) : base(app, Backgrounds.MarketStall, Faces.Customer, Vessels.CakeStand, 680)
    {
        Dustbin = new(this) { IsVisible = false };
        BehindCounter = new(this, 0, 243, 1920, 594, Layers.Friends - 1);
        var tower = new Thing(Dish);                 // eaten as one
        foreach (var (i, (picture, x, y, width, turn)) in sundae.Index()) _ = new Image(tower, picture, x, y, width, order: i) { Turn = turn };
    }

    internal Dustbin Dustbin { get; }
    internal Crop BehindCounter { get; }
    protected override Panel[] LayTables() =>
        [new Sorting(this), new Stall(this, lists), new Greeting(this), new Beeping(this), new PaperFeast(this)];

    /// <summary>What is taken out of no packet is so fresh that it shines, and rings like glass.</summary>
    protected override void Taken(Thing thing)
    {
        this.PlayNote(Effects.GlassRing, taken++);
        Celebration.Burst(thing.Place, 5);
    }

    /// <summary>The dustbin has heard that there is a party. It gets the peg.</summary>
    protected override async Task Finale()
    {
        Dish.Position += new Vector2(200, 0);        // between her and the dustbin
        Alongside(base.Finale());
        await Dustbin.LookOut(BehindCounter, 870);
        var peg = new Image(Dustbin, Sorting.Peg, width: 50, order: 4) { Position = Dustbin.ToLocal(Guest.Place) };
        Play(Effects.Boing);
        await peg.JumpTo(Dustbin.Nose, 500, 0.45f);
        await Dustbin.Dance();
    }

    protected internal override Task FirstBite() => Dustbin.Dance();
}
