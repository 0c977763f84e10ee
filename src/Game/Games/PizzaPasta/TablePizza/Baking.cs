namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The sixth one has an oven on its back. It is stronger than it looks.</summary>
sealed class Baking(TablePizzaGame game) : PonyTable(game, Palette.Coral)
{
    protected override async Task Steps()
    {
        var oven = new Oven(this, 380, -60);
        Serve(-430, -318, scale: 0.85f);
        Stand(pipkin: -600, guest: -230);
        await TrotIn();
        await oven.Bakes(Dish, ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Cheer(Dish);
        await TrotOff();
    }
}
