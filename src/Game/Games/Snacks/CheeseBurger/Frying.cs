namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Oil, fire, and the patty that the child chooses: a push, and it flies into the pan. A touch flings it back, and the penguin can't wait.</summary>
sealed class Frying(CheeseBurgerGame game) : PattyTable<CheeseBurgerGame>(game, stoveX: -420, plateX: 560, Mains.PattyBeef)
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
        await using (await patties.TryOn(Bring)) await Game.Slides(RawPlate, 150, Voices.Meat);
        await PutIn();
        Alongside(Game.Gullet.Snap(Sweets.Cherry, from: new(486, 313)));
        await Pan.Cook(Patty);
        await Stove.TurnedOff();
        await Fetch(560, -330);
        await Any(OneOf<Thing>([Patty, Pan]).Pressed(), Patty.DroppedOn(Dish)).Saying(Voices.TakeItOut);
        Play(Effects.Boing);
        Pan.Hop(60, 0.3f);
        Game.Guest.OpenMouth(0.8f);
        Game.Guest.Grow(0.25f, 0.8f);                // and still it flies over his head
        await Patty.JumpOnto(Dish, 0, 46, height: 420, turn: 720);
        Cheer(Dish);
        Stove.Leave();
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
