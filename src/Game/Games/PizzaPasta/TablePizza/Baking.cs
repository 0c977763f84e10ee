namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The sixth one has an oven on its back. It is stronger than it looks.</summary>
sealed class Baking(TablePizzaGame game) : PonyTable(game, Palette.Coral)
{
    protected override async Task Steps()
    {
        var oven = new Oven(this, 235, -60, Masonry.Housed(Pictures.StableOven, Palette.Crust));
        Serve(-430, -318, scale: 0.85f);
        Stand(pipkin: -600, guest: -230);
        Game.Graze();
        await TrotIn();
        oven.Meanwhile = Count;
        await oven.Bakes(Dish, ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Cheer(Dish);
        await TrotOff();

        // The oven counts from five to nothing. The pony finds that one is missing.
        async Task Count()
        {
            const int last = 5;
            for (var count = 0; count <= last; count++)
            {
                Pony.Nod();
                oven.Hop(14, 0.25f);
                await After(Machine.Seconds / last + (count == last - 1 ? 0.4f : 0));
            }
            Game.Guest.ShakeHead();
        }
    }
}
