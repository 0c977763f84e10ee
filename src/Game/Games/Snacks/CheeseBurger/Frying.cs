namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Oil, fire, and the patty that the child chooses. The penguin can't wait.</summary>
sealed class Frying(CheeseBurgerGame game) : PattyTable<CheeseBurgerGame>(game, stoveX: -420, plateX: 330, Mains.PattyBeef)
{
    protected override async Task Steps()
    {
        var patties = new Tray(this, [.. PattyKind.All.Select(static patty => patty.Raw)], CheeseBurgerGame.Records(x: -320));
        patties.Lock(last: 1);
        Stand(pipkin: 210, guest: 600);
        Game.OfferCherries();
        Alongside(Game.Guest.Enter());
        await Enter(Stove, Oil);
        await Stove.HeatsUp(Oil);
        await using (await patties.TryOn(Bring)) await Patty.DroppedOn(Pan).Saying(Voices.Meat);
        await PutIn();
        Alongside(Game.Gullet.Snap(Sweets.Cherry, from: new(486, 313)));
        await Pan.Cook(Patty);
        await Stove.TurnedOff();
        await Fetch(560, -330);
        await Turner.Enter();
        await Turner.Lifts(Pan, Patty, Dish, 0, 46);
        Cheer(Dish);
        Leave(Stove, Turner);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    Task Bring(TrayChoice choice)
    {
        Game.Patty = PattyKind.All[choice.Index];
        (Patty.Picture, Patty.Looks) = (Game.Patty.Raw, [Game.Patty.Half, Game.Patty.Cooked]);
        return RawPlate.PopUpAnew();
    }
}
