namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Two sauces, and the top of the bun.</summary>
sealed class Saucing : Panel
{
    static readonly Palette[] buns = [Palette.Crust, Palette.Chocolate, Palette.Pink, Palette.Leaf];
    readonly VeggieBurgerGame game;
    readonly (Item Bottle, Sauce Sauce)[] Sauces;
    readonly Tray Buns;

    public Saucing(VeggieBurgerGame game) : base(game)
    {
        this.game = game;
        Sauces = [.. new[] { Sauce.Savoury[2], Sauce.Savoury[0] }.Select(sauce => (new Item(this, sauce.Bottle, 560, -240, 180), sauce))];
        foreach (var (bottle, _) in Sauces) ComeLater(bottle);
        Buns = new(this, [.. buns.Select(static kind => Mains.BunTop.Recoloured(Palette.Crust, kind))], VeggieBurgerGame.Sunflowers(buns.Length));
        Buns.Lock(last: 1);
    }

    protected override async Task Steps()
    {
        Serve(0, -330);
        foreach (var (bottle, sauce) in Sauces)
        {
            await bottle.Enter();
            await bottle.DroppedOn(game.Burger).Saying(Voices.Sauce);
            await game.Burger.Take(sauce, layer => bottle.PourOnto(layer, sauce.Liquid, seconds: 0.7f));
            Alongside(bottle.Leave());
        }
        await using (await Buns.TryOn(Close)) await Next(withCamera: true);
    }

    async Task Close(TrayChoice bun)
    {
        Game.Stored.Set("Bun", 1);
        await game.Lay(bun, bun.Picture, 0.3f);
        Cheer(game.Burger);
    }
}
