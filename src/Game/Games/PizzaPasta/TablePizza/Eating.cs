namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The last one brings the wheel. Two cuts, and then the child bites wherever it likes.</summary>
sealed class Eating : PonyTable
{
    readonly TablePizzaGame game;
    readonly CutterWheel Wheel;

    public Eating(TablePizzaGame game) : base(game, Palette.Orange) => (this.game, Wheel) = (game, new(this, 620, -150));

    protected override async Task Steps()
    {
        Serve(0, -275, scale: 1.1f);
        await TrotIn();
        foreach (var cut in game.Pie.Cuts) await Wheel.Cuts(Dish, cut);
        await Wheel.Leave();
        await new Edible(this, game.Pie, mouth: 160).Eaten(Game.Guest.Smile, enough: 8);
        await TrotOff();
        game.Pie.PutOn(Dish);                        // whole again, for the party
        Dish.IsVisible = false;
    }
}
