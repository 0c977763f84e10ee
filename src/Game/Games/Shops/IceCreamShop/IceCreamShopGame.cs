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

    int taken;

    internal static Cart Barrow { get; } = new(Pictures.CartBack, Pictures.CartFront, 620, 6, 76, 2);

    public IceCreamShopGame(App app) : base(app, Backgrounds.MarketStall, Faces.Customer, Vessels.CakeStand, 680, Barrow)
    {
        Dustbin = new(this) { IsVisible = false };
        BehindCounter = new(this, 0, 243, 1920, 594, Layers.Friends - 1);
        Sundae = new(Dish);
    }

    internal Dustbin Dustbin { get; }
    internal Crop BehindCounter { get; }
    internal Sundae Sundae { get; }
    public override Thing Bought => Dish;
    /// <summary>There is room for somebody beside her.</summary>
    protected internal override float PlaceAtParty(int friend) => friend == 0 ? -620 : 530;
    /// <summary>What took so long to build isn't gone at once.</summary>
    protected override Tasting Taste(Thing treat) => new Nibbling(treat, [Sundae], crumb: null, mouthful: 80);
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
        Dish.ScaleTo(0.8f, 0.5f, ease: Ease.Back);
        Dish.MoveTo(230, -270, 0.5f);                // between her and the dustbin
        await Dustbin.LookOut(BehindCounter, 845);
        var peg = new Image(Dustbin, Sorting.Peg, width: 50, order: 4) { Position = Dustbin.ToLocal(Guest.Place) };
        Play(Effects.Boing);
        await peg.JumpTo(Dustbin.Nose, 500, 0.45f);
        await Dustbin.Dance();
    }

    /// <summary>Like everything at this stall it hangs from the awning on a rubber band.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        var band = new Rope(this, Palette.Berry, 3) { Top = Stall.Awning, Glide = 1 };
        band.Hold(mouthful);
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 110, 0.6f);
        Play(Effects.Twang);
        Alongside(band.LetGo());
    }

    protected internal override Task FirstBite() => Dustbin.Dance();

    /// <summary>Who has always got what was rotten has had paper, too. Hic! All that comes out, and the stand isn't empty any more.</summary>
    protected internal override async Task LastBite()
    {
        Play(Effects.Whee);
        await Dustbin.Hop(160);
        Play(Effects.Hiccup);
        new Particles(this, slips, Dustbin.Place.X, Dustbin.Place.Y + 150, order: Layers.Celebration).Burst(14);
        (Picture Flavour, float X, float Y)[] scoops =
            [(Sweets.IceCreamScoopChocolate, -135, 130), (Sweets.IceCreamScoopVanilla, 135, 130), (Sweets.IceCreamScoopStrawberry, 0, 290)];
        await InARow(scoops, 0.2f, async scoop =>
        {
            var ball = new Image(Dish, scoop.Flavour, scoop.X, 900, 330, order: 2);
            if (scoop == scoops[^1])
            {
                _ = new Image(ball, Sweets.CreamSwirlWhite, 0, 150, 200, order: 1);
                _ = new Image(ball, Sweets.Cherry, 0, 265, 95, order: 2);
            }
            await ball.MoveTo(scoop.X, scoop.Y, 0.5f, ease: Ease.In);
            Play(Effects.ButterPlop);
        });
        Dish.Squash(0.08f);
        await Dustbin.Dance();
    }
}
