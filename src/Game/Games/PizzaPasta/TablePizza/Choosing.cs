namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The first table brings five bowls.</summary>
sealed class Choosing : PonyTable
{
    static readonly Ware[] wares = [Ware.BowlTeal, Ware.BowlRed, Ware.BowlYellow, Ware.Bowl(Palette.Pink), Ware.Bowl(Palette.Plum)];
    readonly Item[] bowls;
    readonly ForSale shop;

    public Choosing(TablePizzaGame game) : base(game, Palette.Pink)
    {
        bowls = [.. wares.Select((ware, i) => new Item(this, ware.Whole, -660 + 300 * i, i % 2 == 0 ? -300 : -200, 270, order: i % 2 == 0 ? 3 : 2))];
        shop = new(game, bowls, firstLock: 1);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -400);
        Alongside(Game.Guest.Enter());
        await TrotIn();
        await shop.Choose();
        await TrotOff();
        Game.Bowl = wares[shop.Chosen];
    }
}
