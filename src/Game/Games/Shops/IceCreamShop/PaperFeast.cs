namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>
/// The penguin keeps his money cold. For the code the child heaps up four scoops, and coins are swept over the ice. All that prints slips of paper, and
/// somebody beside the till finds out what it likes to eat.
/// </summary>
sealed class PaperFeast : ShopPayment
{
    static readonly Desk desk = new(Faces.Penguin, new Collage("cold till", Appliances.FreezerBody, Appliances.FreezerDoorClosed),
        new Collage("open cold till", Appliances.FreezerBody, Appliances.FreezerDoorOpen), Pictures.IceTray);
    readonly IceCreamShopGame game;

    public PaperFeast(IceCreamShopGame game) : base(game, desk) => (this.game, Machine) = (game, new(this, Cashier, 825, -60) { Scale = new(0.6f) });

    protected override ConeStand Machine { get; }

    protected override Task Steps()
    {
        Alongside(game.Dustbin.LookOut(game.BehindCounter, -45));
        Game.Dish.Scale = new(0.48f);                // the cashier looks over it
        return base.Steps();
    }

    /// <summary>What had to make room for the money comes back.</summary>
    protected override async Task Pay()
    {
        await base.Pay();
        Alongside(Game.Dish.Enter());
    }

    protected override Invitation<Image> Chosen(Choice<Image> cards) => cards.DroppedOn(Machine);
    protected override Invitation<Image> PutAway(IReadOnlyList<Image> money) => OneOf(money).Played();
    protected override void Rings(Palette colour) => Alongside(game.Dustbin.Try(new Image(this, Interface.Receipt, 560, 190, 90, order: 5)));
}
