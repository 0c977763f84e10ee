namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>The patty is fried on both sides and carried to its plate.</summary>
sealed class Frying : Panel
{
    readonly PattyBurgerGame game;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Portion Oil;
    readonly Item RawPlate;
    readonly Food Patty;
    readonly Turner Turner;

    public Frying(PattyBurgerGame game) : base(game)
    {
        this.game = game;
        Stove = new(this, -330, -225) { Scale = new(1.1f), Colour = Palette.Plum };
        Pan = new(Stove);
        Oil = new(this, Ingredient.Oil, Pan, 330, -200);
        RawPlate = new(this, Vessels.PlateBlue, 640, -320, 400);
        Patty = new(RawPlate, Mains.PattyBeef, 0, 40, 260) { Looks = [Mains.PattyBeefHalf] };
        Turner = new(this, 200, -365);
        ComeLater(Stove, Oil, RawPlate, Turner);
    }

    protected override async Task Steps()
    {
        game.Hat.Listen();
        Stand(pipkin: 320);
        await Enter(Stove, Oil, RawPlate);
        await Stove.HeatsUp(Oil);
        await Patty.DroppedOn(Pan).Saying(Voices.Meat);
        await Patty.JumpOnto(Pan.Bottom, 0, 10);
        Alongside(RawPlate.Leave());
        Alongside(game.Hat.PopUp());
        await Pan.Cook(Patty);
        Alongside(Turner.Enter());
        await Turner.Flips(Pan, Patty, Mains.PattyBeefCooked);
        (Patty.Looks, Patty.Picture) = ([Mains.PattyBeefCooked], Mains.PattyBeefCooked);
        Alongside(game.Hat.PopUp());
        Alongside(Fetch(620, -300));
        await Pan.Cook(Patty);
        await Turner.Lifts(Pan, Patty, Dish, 0, 46);
        Cheer(Dish);
        await Stove.TurnedOff();
        await Leave(Turner, Stove);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    /// <summary>The next table but one brings it, ready to be laid.</summary>
    protected internal override void TidyUp() => Patty.Remove();
}
