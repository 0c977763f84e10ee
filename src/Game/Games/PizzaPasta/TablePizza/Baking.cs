namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The sixth one has an oven on its back. It is stronger than it looks.</summary>
sealed class Baking : PonyTable
{
    readonly Oven Oven;

    public Baking(TablePizzaGame game) : base(game, Palette.Coral) => Oven = new(this, 380, -60);

    protected override async Task Steps()
    {
        Serve(-430, -318, scale: 0.85f);
        Stand(pipkin: -600, guest: -230);
        await TrotIn();
        await Oven.Bakes(Dish, ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Cheer(Dish);
        await TrotOff();
    }
}
