namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The last one brings the wheel. Two cuts, and then the child bites wherever it likes.</summary>
sealed class Eating(TablePizzaGame game) : PonyTable(game, Palette.Orange)
{
    protected override async Task Steps()
    {
        var wheel = new CutterWheel(this, 620, -150);
        Serve(0, -275, scale: 1.1f);
        await TrotIn();
        await Game.Pie.IsCutWith(wheel);
        await Edible.Eaten([.. Game.Pie.FallApart().Select(quarter => new Edible(this, quarter, mouth: 130) { Crumb = Palette.Butter })], Game.Guest.Smile, enough: 8);
        await TrotOff();
        (Game.Pie.IsVisible, Dish.IsVisible) = (true, false);        // for the party
    }
}
