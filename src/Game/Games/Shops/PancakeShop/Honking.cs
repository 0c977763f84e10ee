namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The scanner's red light falls on the piglet's snout, and that beeps along. He squints at it, and presses it himself.</summary>
sealed class Honking(PancakeShopGame game) : Checkout(game, game.Trolley, Backgrounds.Checkout)
{
    const int Often = 4;
    int beeps;

    protected override Task Scanned(Article article)
    {
        game.Snout.Honk(Palette.Red);
        if (++beeps % Often == 0) Alongside(Press());
        return base.Scanned(article);
    }

    async Task Press()
    {
        var arm = game.Guest.Left;
        game.Guest.Glance(game.Snout.Place);
        await arm.Raise(-30, -75);
        game.Snout.Honk(Palette.Red);
        await arm.DrawBack();
    }
}

/// <summary>By now he can do all colours: that of each key, and gold for money. And each bakes him a pancake.</summary>
sealed class Colouring(PancakeShopGame game) : ShopPayment(game, Backgrounds.Checkout)
{
    protected override void Rings(Palette colour)
    {
        game.Snout.Honk(colour);
        Alongside(game.Tower.Bake(from: new(655, 100)));
    }
}

/// <summary>At the first bite all of them run over it.</summary>
sealed class Fanfare(Snout snout, Tasting pancakes) : Tasting
{
    bool hasBegun;

    public override bool IsOver => pancakes.IsOver;

    public override Task Give(Character friend, Vector2? near)
    {
        if (!hasBegun) Alongside(snout.Rejoice());
        hasBegun = true;
        return pancakes.Give(friend, near);
    }
}
