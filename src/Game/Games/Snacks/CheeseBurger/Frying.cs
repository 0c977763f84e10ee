namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Oil, fire, and the patty that the child chooses. The penguin can't wait.</summary>
sealed class Frying : Panel
{
    readonly CheeseBurgerGame Diner;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Tray Patties;
    readonly Item RawPlate;
    readonly Food Chosen;
    readonly Turner Turner;

    public Frying(CheeseBurgerGame game) : base(game)
    {
        Diner = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f), Colour = Palette.Pink };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        Patties = new(this, [.. Patty.All.Select(static patty => patty.Raw)], Jukebox.Records(x: -320));
        Patties.Lock(last: 1);
        RawPlate = new(this, Vessels.PlateBlue, 330, -330, 420);
        Chosen = new(RawPlate, Mains.PattyBeef, 0, 40, 260);
        Turner = new(this, 175, -365);
        ComeLater(Stove, Oil, RawPlate, Turner);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 210);
        Game.Guest.Position = new(600, 150);
        Alongside(Game.Guest.Enter());
        await Enter(Stove, Oil);
        await Stove.HeatsUp(Oil);
        await using (await Patties.TryOn(Bring)) await Chosen.DroppedOn(Pan).Saying(Voices.Meat);
        await Chosen.JumpOnto(Pan.Bottom, 0, 10);
        Alongside(RawPlate.Leave());
        Alongside(Diner.Gullet.Snap(Sweets.Cherry, from: new(486, 313)));
        await Pan.Cook(Chosen);
        await Stove.TurnedOff();
        await Fetch(560, -330);
        await Turner.Enter();
        await Turner.Lifts(Pan, Chosen, Dish, 0, 46);
        Cheer(Dish);
        await Stove.Leave();
        await Turner.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>The next table but one brings it, ready to be laid.</summary>
    protected internal override void TidyUp() => Chosen.Remove();

    Task Bring(TrayChoice choice)
    {
        var patty = Diner.Patty = Patty.All[choice.Index];
        (Chosen.Picture, Chosen.Looks) = (patty.Raw, [patty.Half, patty.Cooked]);
        return RawPlate.PopUpAnew();
    }
}
