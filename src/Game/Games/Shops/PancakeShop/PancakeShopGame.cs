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
        Treat = Feast = new(this);
        _ = new Onlooker(Wall!, Pictures.Mouse, 560, 140, 84, Effects.Squeak);            // on a shelf
    }

    internal Rider Rider { get; }
    internal Snout Snout { get; }
    internal Tower Tower { get; }
    /// <summary>All that was bought becomes batter.</summary>
    internal Vessel Bowl { get; }
    internal Feast Feast { get; }
    public override Thing Bought => Bowl;
    protected override Tasting Taste(Thing treat) => new Gobbling(this);
    protected internal override Spot PlaceAtParty(int friend) => -745;
    protected internal override Picture[] Refills => [Pictures.Pancake];
    protected internal override Task FirstBite() => Snout.Rejoice();
    protected override Panel[] LayTables() => [new Shelves(this, lists), new PigletWeighing(this), new Honking(this), new Baking(this)];

    /// <summary>He rings the bell with all his pancakes on his hat, and off they fly.</summary>
    protected override async Task Finale()
    {
        var striker = new Striker(this, 0, -380) { Order = 0 };
        Dish.IsVisible = false;
        striker.Seats(Rider);
        await After(0.5f);
        Play(Effects.Whee);
        striker.Weight = Striker.Heaviest;
        await After(0.4f);
        striker.Leave();
        await Feast.Begin();
    }

    /// <summary>After so many pancakes it is his turn to thump down: up flies who took the money for them, and he gets a barcode and a tail.</summary>
    protected internal override async Task LastBite()
    {
        var pile = Pile();
        var striker = new Striker(this, 220, -380) { IsVisible = false };
        striker.Seats(new(this, new(this, Faces.Cashier, 0, 0, 330)));
        await striker.DropIn();
        Rider.PutOn(this);
        Rider.Order = 0;                             // his tail is behind the post
        Rider.TurnTo(0, 0.3f);
        Play(Effects.Whee);
        await Rider.JumpTo(striker.Plate.Place + new Vector2(-60, 30 + Rider.Scale.Y * Rider.Extent.Y), 300, 0.6f);
        Play(Effects.DropPlate);
        striker.Weight = Striker.Heaviest;
        Rider.Squash(0.2f);
        await Rider.GetBarcode();
        await Feast.Plume();
        await pile;
        Invite(Pictures.Mouse, 180, Effects.Squeak, (-690, -390), (530, -410), (-70, -440), (660, -270));
    }

    /// <summary>And there are more: a plate full for everybody.</summary>
    async Task Pile()
    {
        const float wide = 330, thick = 0.15f * wide;
        const int many = 7;
        var plate = new Image(Feast, Vessels.PlateYellow, -330, -365, 480, order: 2);
        plate.Squash(0.3f);
        await InARow(Enumerable.Range(0, many), 0.1f, number => Drop(Pictures.Pancake, number, wide, 30 + thick * number));
        await Drop(Sauce.Sweet[0].Puddle, many, 0.9f * wide, thick * (many - 1));
        await Drop(Pantry.Butter, many + 1, 150, 30 + thick * many + 25);
        await Drop(Sweets.Strawberry, many + 2, 110, 30 + thick * many + 100);

        async Task Drop(Picture look, int order, float width, float y)
        {
            await new Image(plate, look, 0, 900, width, order).MoveTo(0, y, 0.35f, ease: Ease.In);
            this.PlayNote(Effects.ButterPlop, order);
        }
    }
}
