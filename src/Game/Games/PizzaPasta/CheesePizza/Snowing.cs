namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>The dough is rolled, sauce runs over it, and then it snows exactly where the child grates.</summary>
sealed class Snowing(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected override async Task Steps()
    {
        var doughPlate = new Item(this, Vessels.PlateYellow, -680, -330, 440);
        var ball = new Item(doughPlate, Mains.DoughBall, 0, 62, 250, order: 2);
        var board = new Item(this, Vessels.CuttingBoard, 0, -275, 880);
        var pin = new Tool(this, Craft.Rolling, 620, -240);
        var sauceBowl = new Vessel(this, Ware.BowlYellow, 700, -230, 360);
        sauceBowl.Fill(Palette.Red).StandAt(1);
        var cheese = new Item(this, Pantry.CheeseWedge, -680, -290, 240, order: 7);
        var grater = new Grater(this, 640, -200, Pictures.Flake);
        ComeLater(doughPlate, board, pin, sauceBowl, grater, cheese, Game.Pie.Base);
        var pie = Game.Pie;
        Stand(pipkin: -430, guest: 400);
        await Enter(board, doughPlate);
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await ball.JumpOnto(board, 0, 60, height: 160);
        pie.Base.PutOn(board, 0, 12);
        (pie.Base.IsVisible, ball.IsVisible) = (true, false);
        Play(Effects.FlourPuff);
        doughPlate.Leave();
        await pin.Enter();
        await pin.WorkOn(pie.Base);
        pin.Leave();
        await board.MoveTo(-420, -275);
        await Fetch(500, -300, scale: 0.8f);
        await pie.Base.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await pie.Base.JumpOnto(pie, 0, 0);
        board.Leave();
        Dish.ScaleTo(1);
        await Dish.MoveTo(0, -285);
        Cheer(Dish);
        await sauceBowl.Enter();
        await sauceBowl.DroppedOn(Dish).Saying(Voices.Sauce);
        await sauceBowl.PourOnto(pie.Sauce, Liquid.Thick(Palette.Red), seconds: 1.6f);
        sauceBowl.Leave();
        await Enter(cheese, grater);
        await grater.Grates(cheese, Dish, part => PizzaPie.Strew(pie.Cheese, Game.Drift.Part = part), doing: isRubbed => Game.Drift.Snows = isRubbed);
        Cheer(Dish);
        Allow(Game.Drift.Pressed().TakesBack(), Game.Drift.Tickle);
        await Next();
    }
}
