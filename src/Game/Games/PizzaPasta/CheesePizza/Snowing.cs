namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>The dough is rolled, sauce runs over it, and then it snows exactly where the child grates.</summary>
sealed class Snowing : Panel<CheesePizzaGame>
{
    readonly Item DoughPlate, Board, Ball;
    readonly Tool Pin;
    readonly Vessel SauceBowl;
    readonly Item Cheese;
    readonly Grater Grater;

    public Snowing(CheesePizzaGame game) : base(game)
    {
        DoughPlate = new(this, Vessels.PlateYellow, -680, -330, 440);
        Ball = new(DoughPlate, Mains.DoughBall, 0, 90, 270, order: 2);
        Board = new(this, Vessels.CuttingBoard, 0, -275, 880);
        Pin = new(this, Craft.Rolling, 620, -80);
        SauceBowl = new(this, Ware.BowlYellow, 700, -230, 360);
        SauceBowl.Holds(Palette.Red).StandAt(1);
        Cheese = new(this, Pantry.CheeseWedge, -680, -290, 240, order: 7);
        Grater = new(this, 640, -200, Pictures.Flake);
        ComeLater(DoughPlate, Board, Pin, SauceBowl, Grater, Cheese, Game.Pie.Base);
    }

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        Stand(pipkin: -430, guest: 400);
        await Enter(Board, DoughPlate);
        await Ball.DroppedOn(Board).Saying(Voices.Dough);
        await Ball.JumpOnto(Board, 0, 60, height: 160);
        pie.Base.PutOn(Board, 0, 12);
        (pie.Base.IsVisible, Ball.IsVisible) = (true, false);
        Game.Play(Effects.FlourPuff);
        Alongside(DoughPlate.Leave());
        await Pin.Enter();
        await Pin.WorkOn(pie.Base);
        Alongside(Pin.Leave());
        await Board.MoveTo(-420, -275);
        await Fetch(500, -300, scale: 0.8f);
        await pie.Base.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await pie.Base.JumpOnto(pie, 0, 0);
        Alongside(Board.Leave());
        Alongside(Dish.ScaleTo(1));
        await Dish.MoveTo(0, -285);
        Cheer(Dish);
        await SauceBowl.Enter();
        await SauceBowl.DroppedOn(Dish).Saying(Voices.Sauce);
        await SauceBowl.PourOnto(pie.Sauce, Liquid.Thick(Palette.Red), seconds: 1.6f);
        await SauceBowl.Leave();
        await Enter(Cheese, Grater);
        await Grater.Grates(Cheese, Dish, part => PizzaPie.Strew(pie.Cheese, Game.Drift.Part = part), doing: isRubbed => Game.Drift.Snows = isRubbed);
        Cheer(Dish);
        await Next();
    }
}
