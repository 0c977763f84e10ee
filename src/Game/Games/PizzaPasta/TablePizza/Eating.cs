namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The last one brings the wheel. Two cuts, and then the child bites wherever it likes.</summary>
sealed class Eating : PonyTable
{
    const int Enough = 8;
    readonly TablePizzaGame game;
    readonly CutterWheel Wheel;

    public Eating(TablePizzaGame game) : base(game, Palette.Orange) => (this.game, Wheel) = (game, new(this, 620, -150));

    protected override async Task Steps()
    {
        Serve(0, -290, scale: 1.1f);
        await TrotIn();
        foreach (var cut in game.Pie.Cuts) await Wheel.Cuts(Dish, cut);
        await Wheel.Leave();
        var bites = new Bites(game.Pie, PizzaPie.Wide);
        for (var bite = 1; bite <= Enough; bite++)
        {
            await Dish.Pressed().Saying(Voices.TasteIt).Quietly(bite > 1);
            bites.Take(Game.Loop.Pointer.Place);
        }
        Allow(Dish.Pressed().TakesBack(), () => bites.Take(Game.Loop.Pointer.Place));
        await TrotOff();
        bites.MakeWhole();
        Dish.IsVisible = false;
    }
}
