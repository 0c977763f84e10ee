namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>At a drive-in it is a car that fries the patty which the child has chosen. A honk flings it off the bonnet, and the penguin can't wait.</summary>
sealed class Frying(CheeseBurgerGame game) : PattyTable<CheeseBurgerGame>(game, plateX: 665, Mains.PattyBeef)
{
    /// <summary>From so far away that there is room for a real car.</summary>
    protected internal override View View => new(Tabletop.Back, Vector2.One, 0.95f);

    protected override async Task Steps()
    {
        var car = new Car(this, -60, -100) { Scale = new(1.45f) };
        var patties = new Tray(this, [.. PattyKind.All.Select(static patty => patty.Raw)], CheeseBurgerGame.Records);
        patties.Lock(last: 1);
        ComeLater(car);
        Stand(pipkin: -700, guest: 620);
        Game.OfferCherries();
        Alongside(Game.Guest.Enter());
        await car.Enter();
        await Task.WhenAll(car.Oiled(), car.TurnedOn());
        await using (await patties.TryOn(Bring)) await OneOf<Thing>([Patty, RawPlate]).DroppedOn(car.Bonnet).Saying(Voices.Meat);
        await PutIn(car.Bonnet);
        Game.GiveCherry();
        await car.Bonnet.Cook(Patty);
        await car.TurnedOff();
        await Fetch(660, -340, scale: 1.05f);
        await Any(OneOf<Thing>([Patty, car.Bonnet]).Pressed(), Patty.DroppedOn(Dish)).Saying(Voices.TakeItOut);
        car.SpringOpen();
        Game.Guest.OpenMouth(0.8f);
        Game.Guest.Grow(0.25f, 0.8f);                // and still it flies over his head
        await Patty.JumpOnto(Dish, 0, 46, height: 420, turn: 720);
        Cheer(Dish);
        car.Leave();
        Game.HasCherries = false;
        Dish.ScaleTo(2, 0.5f, ease: Ease.Back);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    Task Bring(TrayChoice choice)
    {
        Game.Patty = PattyKind.All[choice.Index];
        (Patty.Picture, Patty.Looks) = (Game.Patty.Raw, [Game.Patty.Half, Game.Patty.Cooked]);
        return RawPlate.PopUp();
    }
}
