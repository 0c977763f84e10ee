namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>The fourth one brings the dough. Two spoonfuls of sauce are painted on it.</summary>
sealed class Painting : PonyTable
{
    readonly Vessel Sauce;
    readonly Spoon Spoon;
    readonly FingerPaint Paint;
    readonly Noise Smacking;

    public Painting(TablePizzaGame game) : base(game, Palette.Leaf)
    {
        Sauce = new(this, Ware.SmallBowlWhite, -680, -270, 340);
        Sauce.Holds(Palette.Red).StandAt(1);
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 640, -270, 130, order: 8);
        Paint = new(game.Pie, Spoon);
        Smacking = new(Spoon, Loops.Stir);
    }

    protected override async Task Steps()
    {
        Serve(0, -285);
        Stand(pipkin: -400);
        await TrotIn();
        for (var spoonful = 1; spoonful <= 2; spoonful++)
        {
            await Spoon.Dip(Sauce);
            await Spoon.HeldFor(2.5f, inside: Dish, filling: Paint.Run, doing: isHeld => Smacking.IsOn = isHeld).Saying(Voices.SpreadIt);
            Spoon.Picture = Vessels.TableSpoon;
            Cheer(Dish);
        }
        Alongside(Leave(Spoon, Sauce));
        await Paint.Fill();
        await TrotOff();
    }
}
