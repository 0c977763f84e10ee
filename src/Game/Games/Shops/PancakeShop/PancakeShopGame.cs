namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>A supermarket where everything is weighed, tagged and in order, except the piglet.</summary>
public sealed class PancakeShopGame : ShopGame
{
    static readonly Goods[][] lists =
    [
        [
            new(Pantry.FlourBagClosed, Voices.Flour, 2, Weight: 60) { IsWeighed = true }, new(Pantry.MilkBottle, Voices.Milk, 2, Weight: 50),
            new(Pantry.Egg, Voices.Egg, 1, Weight: 6, Size: 0.6f),
        ],
        [
            new(Pantry.SugarPack, Voices.Sugar, 1, Weight: 45, Size: 0.9f), new(Pantry.SaltShaker, Voices.Salt, 1, Weight: 15, Size: 0.75f),
            new(Pantry.Butter, Voices.Butter, 3, Weight: 36, Size: 0.9f) { IsWeighed = true },
        ],
        [
            new(Pantry.HoneyJar, Voices.Honey, 4, Weight: 35, Size: 0.9f), new(Pantry.MapleSyrup, Voices.Syrup, 5, Weight: 30),
            new(Pantry.JamStrawberry, Voices.Jam, 3, Weight: 40, Size: 0.85f),
        ],
        [
            new(Sweets.Banana, Voices.Banana, 1, Weight: 20) { IsWeighed = true }, new(Sweets.Strawberry, Voices.Strawberry, 2, Weight: 8, Size: 0.65f) { IsWeighed = true },
            new(Pantry.ChocolateBar, Voices.Chocolate, 2, Weight: 10, Size: 0.9f), new(Pantry.CreamCarton, Voices.Cream, 3, Weight: 25),
        ],
    ];

    /// <summary>Who goes shopping in it can fry at once.</summary>
    internal static Cart Pan { get; } = new(Pictures.PanCartBack, Pictures.PanCartFront, 560, 5, 62, 8);

    readonly PancakeCar car;
    Onlooker[] passers = [];                         // in the street

    public PancakeShopGame(App app) : base(app, Backgrounds.SupermarketAisle, Faces.Piglet, Pan, Vessels.PlateYellow, 680, Interface.PanelPaperWide)
    {
        _ = new Image(this, Pictures.Counter, 0, -297, 1920, Layers.Backdrop) { IsFixed = true };
        Rider = new(this, Guest);
        (Snout, Tower) = (new(Guest), new(Guest));
        Bowl = new(this, Ware.BowlYellow, 0, 0, 430) { IsVisible = false };
        Treat = car = new(this);
        _ = new Onlooker(Wall!, Pictures.Mouse, 560, 140, 84, Effects.Squeak);            // on a shelf
    }

    internal Rider Rider { get; }
    internal Snout Snout { get; }
    internal Tower Tower { get; }
    /// <summary>All that was bought becomes batter.</summary>
    internal Vessel Bowl { get; }
    public override Thing Bought => Bowl;
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.Mouse;
    protected override Tasting Taste(Thing treat) => new PancakeCar.Pulling(car);
    protected internal override Task FirstBite() => Snout.Rejoice();
    protected override Panel[] LayTables() => [new Shelves(this, lists), new PigletWeighing(this), new Honking(this), new Baking(this)];

    /// <summary>All that everybody had on their hats was but the beginning.</summary>
    protected override Task Finale()
    {
        Dish.IsVisible = false;
        return car.DriveOut();
    }

    protected internal override Task LastBite() => car.BeFried();

    /// <summary>The next one is for the whole street.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        if (time == 0)
        {
            passers = [.. new[] { Faces.Cow, Faces.Monkey }.Select((passer, i) => new Onlooker(this, passer.Chewing, 1240 * i - 620, -35, 270, Effects.Gulp) { Order = 3 })];
            foreach (var passer in passers) Alongside(passer.PopUp());
        }
        return new GiantPancake(this, time);
    }

    /// <summary>So they have some of it, too.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        var passer = passers.InTurn(mouthful);
        passer.Hop(40);
        rest.Nibble(passer.Place);
    }

    protected internal override Task ShowAfters(Thing dish)
    {
        dish.IsVisible = false;
        return dish.PlumpIn(Effects.ButterPlop, speed: 0.6f);
    }

    protected internal override Picture[] Ornaments { get; } = [Pictures.Mouse];
}
