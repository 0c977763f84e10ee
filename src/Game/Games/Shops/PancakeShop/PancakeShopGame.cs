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
    protected override Tasting Taste(Thing treat) => new Gobbling(this);
    protected internal override float PlaceAtParty(int friend) => friend == 0 ? -775 : 470;
    protected internal override int PartySide => -1;
    /// <summary>Flipped into his mouth.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend) =>
        mouthful.JumpTo(friend.ToLocal(friend.Mouth), 330, 0.6f, turn: 360);

    protected internal override Picture[] Refills => [Pictures.Pancake, Pictures.Syrup];
    protected internal override Task FirstBite() => Snout.Rejoice();
    protected override Panel[] LayTables() => [new Shelves(this, lists), new PigletWeighing(this), new Honking(this), new Baking(this)];

    /// <summary>Down thumps a plate for his pancakes, and he rings the bell with all of them on his hat.</summary>
    protected override async Task Finale()
    {
        var striker = new Striker(this, 0, -380) { Order = 0 };
        Dish.IsVisible = false;
        striker.Seats(Rider);
        await After(0.5f);
        (Dish.IsVisible, Dish.Position) = (true, new(0, 1000));
        await Dish.MoveTo(striker.Plate.Place, 0.4f, ease: Ease.In);
        Play(Effects.Whee);
        striker.Weight = Striker.Heaviest;
        await Tower.MoveTo(Dish);
        Guest.PutOn(this);
        Guest.Order = Layers.Friends;
        Rider.Remove();
        striker.Leave();
    }

    /// <summary>After so many pancakes it is his turn to thump down: up flies who took the money for them, and down come the next ones.</summary>
    protected internal override async Task LastBite()
    {
        const int pancakes = 8;
        const float wide = 460;
        var striker = new Striker(this, -230, -380) { IsVisible = false };
        Dish.Leave();
        striker.Seats(new(this, new(this, Faces.Cashier, 0, 0, 330)));
        await striker.DropIn();
        var heavy = new Rider(this, Guest);
        heavy.Sit(this, Guest.Place.X, Guest.Place.Y, scale: 1.5f);
        Play(Effects.Whee);
        await heavy.JumpTo(striker.Plate.Place + new Vector2(0, 110), 400, 0.6f);
        Play(Effects.DropPlate);
        striker.Weight = Striker.Heaviest;
        Alongside(heavy.GetBarcode());
        var plate = new Item(this, Vessels.PlateYellow, 440, -290, 700);
        await plate.DropIn();
        await InARow(Enumerable.Range(0, pancakes), 0.1f, number =>
        {
            new Image(plate, Pictures.Pancake, 0, 900, wide, order: 1 + number).MoveTo(0, 105 + 0.15f * wide * number, 0.3f, ease: Ease.In);
            Play(Effects.ButterPlop, speed: 1 + 0.1f * number);
        });
        _ = new Image(plate, Pictures.Syrup, 0, 105 + 0.15f * wide * (pancakes - 1) - 0.077f * wide, wide, order: 1 + pancakes);
    }
}
