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
    readonly Turner Turner;

    public Frying(CheeseBurgerGame game) : base(game)
    {
        Diner = game;
        Stove = new(this, -420, -225) { Scale = new(1.1f) };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        Patties = new(this, [.. Patty.All.Select(static patty => patty.Raw)], x: -320);
        Patties.Choices[^1].Lock();
        RawPlate = new(this, Vessels.PlateBlue, 330, -330, 420);
        Turner = new(this, 175, -365);
        Wait(Stove, Oil, RawPlate, Turner);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 210));
        Game.Guest.Position = new(600, 150);
        Alongside(Game.Guest.Enter());
        await Enter(Stove, Oil);
        await Oil.GoesIn();
        await Stove.TurnedOn();
        var patty = await Choose();
        await patty.DroppedOn(Pan).Saying(Voices.Meat);
        await patty.JumpOnto(Pan.Bottom, 0, 10);
        Alongside(RawPlate.Leave());
        Alongside(Diner.Gullet.Snap(Sweets.Cherry, from: new(486, 313)));
        await Pan.Cook(patty);
        await Stove.TurnedOff();
        await Fetch(560, -330);
        await Turner.Enter();
        await Turner.Lifts(Pan, patty, Dish, 0, 46);
        Cheer(Dish);
        await Stove.Leave();
        await Turner.Leave();
        await Dish.SlideTo(x: 0);
        await Next();
        patty.Remove();                              // the next table but one brings it, ready to be laid
    }

    async Task<Food> Choose()
    {
        Diner.Patty = Patty.All[(await Patties.ChooseOpen(Game.App)).Index];
        var patty = new Food(RawPlate, Diner.Patty.Raw, 0, 40, 260) { Looks = [Diner.Patty.Half, Diner.Patty.Cooked] };
        await RawPlate.Enter();
        return patty;
    }
}
