namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>The patty is fried on both sides and carried to its plate.</summary>
sealed class Frying(PattyBurgerGame game) : PattyTable<PattyBurgerGame>(game, stoveX: -330, plateX: 640, Mains.PattyBeef)
{
    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: 320);
        await Enter(Stove, Oil, RawPlate);
        await Stove.HeatsUp(Oil);
        await Patty.DroppedOn(Pan).Saying(Voices.Meat);
        await PutIn();
        Patty.Looks = [Mains.PattyBeefHalf];
        Alongside(Game.Hat.PopUp());
        await Pan.Cook(Patty);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, Patty, Mains.PattyBeefCooked);
        (Patty.Looks, Patty.Picture) = ([Mains.PattyBeefCooked], Mains.PattyBeefCooked);
        Alongside(Game.Hat.PopUp());
        Alongside(Fetch(620, -300));
        await Pan.Cook(Patty);
        await Turner.Lifts(Pan, Patty, Dish, 0, 46);
        Cheer(Dish);
        await Stove.TurnedOff();
        Leave(Turner, Stove);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
