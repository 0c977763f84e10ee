namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The seventh one brings the ketchup.</summary>
sealed class Squirting : PonyTable
{
    readonly Item Bottle;
    readonly Layer Ketchup;

    public Squirting(TablePizzaGame game) : base(game, Palette.Sky)
    {
        Bottle = new(this, Pantry.KetchupBottle, 620, -230, 100);
        Ketchup = new(game.Pie, 0, 0, 560, order: 30);
    }

    protected override async Task Steps()
    {
        Serve(0, -285);
        Stand(pipkin: -400, guest: 300);
        await TrotIn();
        await Bottle.DroppedOn(Dish).Saying(Voices.Ketchup);
        await Bottle.SquirtOnto(Ketchup, Sauce.Savoury[0], Effects.SqueezeBottle);
        Alongside(Bottle.ScaleTo(1));
        await Bottle.Leave();
        Cheer(Dish);
        await TrotOff();
    }
}
