namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fourth one brings the dough. Two spoonfuls of sauce fall on it, and another spoon spreads them.</summary>
sealed class Painting(TablePizzaGame game) : PonyTable(game, Palette.Leaf)
{
    protected override async Task Steps()
    {
        var sauce = new Vessel(this, Ware.SmallBowlWhite, -680, -200, 340);
        sauce.Heap(Simmering.Sauce, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, -690, -400, 120, order: 8) { From = sauce };
        var spreader = new Item(this, Vessels.WoodenSpoon, 660, -270, 140, order: 8) { Lies = Item.Lying };
        var paint = new FingerPaint(Game.Pie, spreader);
        var smacking = new Noise(spreader, Loops.Stir);
        ComeLater(spreader);                         // nobody needs it before there is enough to spread
        Serve(0, -285);
        Stand(pipkin: -400);
        await TrotIn();
        for (var spoonful = 0; spoonful < 2; spoonful++) await spoon.EmptiedOn([Dish], _ => paint.Fall(), Voices.Sauce);
        Alongside(spreader.Enter());
        await spreader.DroppedOn(Dish).Saying(Voices.SpreadIt);
        Leave(spoon, sauce);
        spreader.PutOn(Dish);
        await OneOf<Thing>([spreader, Dish]).HeldFor(2.5f, filling: paint.Spread, doing: isHeld => smacking.IsOn = isHeld).Saying(Voices.SpreadIt);
        paint.Dry();
        spreader.Leave();
        Cheer(Dish);
        await TrotOff();
    }
}
