namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>
/// Cards and money lie there, and whichever the child takes is what it pays with. For each key or coin the piglet's snout shines in its colour, and
/// the griddle makes him a pancake.
/// </summary>
sealed class Colouring : ShopPayment
{
    static readonly Desk desk = new(Faces.Cashier, Appliances.TillClosed, Appliances.TillOpen, Pictures.HotDrawer)
    {
        Money = [(110, -165), (275, -165), (440, -165), (95, -260), (265, -260), (435, -260), (130, -355), (330, -355)],
    };
    readonly PancakeShopGame game;

    public Colouring(PancakeShopGame game) : base(game, desk, Backgrounds.Checkout) =>
        (this.game, Machine) = (game, new(this, game) { Scale = Vector2.Zero });

    protected override Griddle Machine { get; }

    protected override Task<bool> ChoosesCard() => IsCard(
    [
        Fan(this, new(-680, -300), 250, [.. new[] { Palette.Honey, Palette.Pink, Palette.Teal }.Select(static colour => Appliances.BankCard.Recoloured(Palette.Honey, colour))]),
        Fan(this, new(-275, -300), 270, Interface.Note1, Interface.Note2, Interface.Note3),
    ]);

    protected override Task Pay()
    {
        game.Bowl.ScaleTo(0.8f, 0.4f);               // the cashier looks over it
        return base.Pay();
    }

    /// <summary>The bowl stands further back.</summary>
    protected override void MakeRoom()
    {
        Machine.ScaleTo(0.6f, 0.4f, ease: Ease.Back);
        game.Bowl.ScaleTo(0.5f, 0.4f);
        game.Bowl.MoveTo(-45, -50, 0.4f);
    }

    protected override void Rings(Palette colour) => game.Snout.Honk(colour);

    protected override async Task Take(Image piece)
    {
        var pancake = Machine.Bake();
        await base.Take(piece);
        await pancake;
    }
}
