namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fourth one sways, and the rolling pin on its back runs to and fro over the dough. Then two spoonfuls of sauce, and another spoon spreads them.</summary>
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
        Alongside(RollOut());
        await TrotIn();
        for (var spoonful = 0; spoonful < 2; spoonful++)
        {
            await spoon.Dip(sauce);
            await Any(OneOf<Thing>([spoon]).LetGoOn(Dish), OneOf<Thing>([Dish, sauce]).Pressed().TakesBack()).Saying(Voices.Sauce);
            await paint.Takes(spoon);
        }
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

    async Task RollOut()
    {
        const int passes = 4;
        const float ball = 0.4f;
        var pin = new Image(this, Vessels.RollingPin, -420, -210, 560, order: 9) { LetsPressesThrough = true, Turn = 90, Scale = new(0.65f, 1) };
        Game.Pie.Base.Scale = new(ball, 1);
        await After(0.9f);                           // it comes into sight
        for (var pass = 1; pass <= passes; pass++)
        {
            var side = pass % 2 == 0 ? -1 : 1;
            TurnTo(-2.5f * side, 0.35f);
            Play(Effects.Whee, speed: 1 + 0.1f * pass);
            Game.Pie.Base.ScaleTo(new Vector2(float.Lerp(ball, 1, pass / (float)passes), 1), 0.35f);
            await pin.MoveTo(420 * side, -210, 0.35f);
        }
        TurnTo(0, 0.2f);
        pin.MoveTo(-1400, -210, 0.4f);
    }
}
