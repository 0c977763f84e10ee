namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The last one brings the wheel. Two cuts, and then the child bites wherever it likes.</summary>
sealed class Eating : PonyTable
{
    readonly CutterWheel Wheel;

    public Eating(TablePizzaGame game) : base(game, Palette.Orange) => Wheel = new(this, 620, -150);

    protected override async Task Steps()
    {
        Serve(0, -275, scale: 1.1f);
        await TrotIn();
        await Game.Pie.IsCutWith(Wheel);
        await Edible.Eaten([.. Game.Pie.FallApart().Select(quarter => new Edible(this, quarter, mouth: 130) { Crumb = Palette.Butter })], Game.Guest.Smile, enough: 8);
        await TrotOff();
        (Game.Pie.IsVisible, Dish.IsVisible) = (true, false);        // for the party
    }
}
