namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fourth one brings the dough. Two spoonfuls of sauce fall on it, and another spoon spreads them.</summary>
sealed class Painting : PonyTable
{
    readonly Vessel Sauce;
    readonly Spoon Spoon;
    readonly Item Spreader;
    readonly FingerPaint Paint;
    readonly Noise Smacking;

    public Painting(TablePizzaGame game) : base(game, Palette.Leaf)
    {
        Sauce = new(this, Ware.SmallBowlWhite, -680, -200, 340);
        Sauce.Holds(Simmering.Sauce, 0.95f).Stand();
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, -690, -400, 120, order: 8) { From = Sauce };
        Spreader = new(this, Vessels.WoodenSpoon, 660, -270, 140, order: 8) { Lies = Item.Lying };
        Paint = new(Game.Pie, Spreader);
        Smacking = new(Spreader, Loops.Stir);
    }

    protected override async Task Steps()
    {
        Serve(0, -285);
        Stand(pipkin: -400);
        await TrotIn();
        for (var spoonful = 0; spoonful < 2; spoonful++) await Spoon.EmptiedOn([Dish], _ => Paint.Fall(), Voices.Sauce);
        await Spreader.DroppedOn(Dish).Saying(Voices.SpreadIt);
        Alongside(Leave(Spoon, Sauce));
        Spreader.PutOn(Dish);
        await OneOf<Thing>([Spreader, Dish]).HeldFor(2.5f, filling: Paint.Spread, doing: isHeld => Smacking.IsOn = isHeld).Saying(Voices.SpreadIt);
        Paint.Dry();
        Alongside(Spreader.Leave());
        Cheer(Dish);
        await TrotOff();
    }
}
