namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The first table brings five riding hats, and tries on the one that the child likes. Turned over, it is a bowl.</summary>
sealed class Choosing : PonyTable
{
    static readonly Ware[] wares = [.. new[] { Palette.Teal, Palette.Red, Palette.Butter, Palette.Pink, Palette.Plum }.Select(TablePizzaGame.RidingHat)];
    const int Free = 3;
    readonly Item[] bowls;
    readonly ForSale shop;

    public Choosing(TablePizzaGame game) : base(game, Palette.Pink, Backgrounds.Paddock)
    {
        bowls = [.. wares.Select((ware, i) => new Item(this, ware.Whole, PlaceOf(i).X, PlaceOf(i).Y, WidthOf(i), order: 3 - i / Free))];
        shop = new(game, bowls, firstLock: 1) { Shows = TryOn };
    }

    // What has to be bought stands behind the others.
    static Vector2 PlaceOf(int bowl) => bowl < Free ? new(-590 + 460 * bowl, -290) : new(-360 + 460 * (bowl - Free), -135);
    static float WidthOf(int bowl) => bowl < Free ? 430 : 230;

    protected override async Task Steps()
    {
        Stand(pipkin: -400);
        Alongside(Game.Guest.Enter());
        await TrotIn();
        await shop.Choose();
        await TrotOff();
        Game.Bowl = wares[shop.Chosen];
    }

    void TryOn(int chosen)
    {
        foreach (var (i, bowl) in bowls.Index())
            if (i == chosen) Pony.PutsOn(bowl);
            else if (bowl.Turn != 0) bowl.JumpTo(PlaceOf(i), 200, 0.45f, turn: 0);
    }
}
