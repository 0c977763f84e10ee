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

    public PancakeShopGame(App app) : base(app, Backgrounds.SupermarketAisle, Faces.Piglet, Vessels.PlateYellow, 680, list: Interface.PanelPaperWide)
    {
        _ = new Image(this, Pictures.Counter, 0, -297, 1920, Layers.Backdrop) { IsFixed = true };
        Rider = new(this, Guest);
        (Snout, Tower) = (new(Guest), new(Guest));
        Bowl = new(this, Ware.BowlYellow, 0, 0, 430) { IsVisible = false };
    }

    internal Rider Rider { get; }
    internal Snout Snout { get; }
    internal Tower Tower { get; }
    /// <summary>All that was bought becomes batter.</summary>
    internal Vessel Bowl { get; }
    public override Thing Bought => Bowl;
    protected internal override Task FirstBite() => Snout.Rejoice();
    protected override Panel[] LayTables() => [new Shelves(this, lists), new PigletWeighing(this), new Honking(this), new Colouring(this)];

    /// <summary>Nothing is left to be weighed. At last it's his turn! But a plate comes down for his pancakes, and he lands at the table.</summary>
    protected override async Task Finale()
    {
        const float rising = 0.7f;
        var balance = new WeighingScale(this, 0, -215, 560) { Order = 0 };
        Dish.IsVisible = false;
        Rider.SitOn(balance, size: 0.9f);
        await After(0.6f);
        (Dish.IsVisible, Dish.Position) = (true, new(0, 1000));
        await Dish.MoveTo(balance.ToScene(0, balance.Pan), 0.4f, ease: Ease.In);
        Rider.Fly(Dish, balance.Weight = 45);
        Alongside(Tower.MoveTo(Dish));
        await After(rising);
        Guest.PutOn(this);
        Guest.Order = Layers.Friends;
        Rider.Remove();
        balance.Leave();
    }

    /// <summary>The plate is empty, and nothing else is left that could be weighed. Now it really is his turn.</summary>
    protected internal override async Task LastBite()
    {
        var balance = new WeighingScale(this, 0, -215, 560) { IsVisible = false };
        Dish.Leave();
        await balance.DropIn();
        var rider = new Rider(this, new(this, Faces.Piglet, 0, 0, 330)) { Pace = 9 };
        Guest.IsVisible = false;
        rider.Sit(this, Guest.Place.X, Guest.Place.Y);
        Play(Effects.Whee);
        await rider.JumpTo(balance.ToScene(0, balance.Pan + 90), 300, 0.5f);
        rider.SitOn(balance);
        await rider.GetBarcode();
    }
}
