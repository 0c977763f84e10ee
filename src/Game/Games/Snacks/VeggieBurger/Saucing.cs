namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Two sauces, and the top of the bun.</summary>
sealed class Saucing(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    static readonly Palette[] buns = [Palette.Crust, Palette.Chocolate, Palette.Pink, Palette.Leaf];

    protected override async Task Steps()
    {
        var bunTray = new Tray(this, [.. buns.Select(static kind => Mains.BunTop.Recoloured(Palette.Crust, kind))], VeggieBurgerGame.Sunflowers(buns.Length, x: -20));
        bunTray.Lock(last: 1);
        Serve(0, -330);
        foreach (var sauce in (Sauce[])[Sauce.Savoury[2], Sauce.Savoury[0]])
        {
            await Game.Burger.Takes(sauce, this, 560, -240, Voices.Sauce);
            Alongside(Game.Snail.SlideOn(sauce));
        }
        await using (await bunTray.TryOn(Close)) await Next(withCamera: true);
    }

    async Task Close(TrayChoice bun)
    {
        Game.Stored.Set("Bun", 1);
        await Game.Burger.TryOn(bun, bun.Picture, 0.3f);
        Cheer(Game.Burger);
    }
}
