namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Into the oven in the wall, out again, and cut twice.</summary>
sealed class Baking(PizzaGame game) : Panel<PizzaGame>(game)
{
    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        var oven = new BrickOven(this, Game.Nose, () => Game.Guest.Sneeze());
        var wheel = new CutterWheel(this, 740, -290);
        var steam = new Particles(Dish, Sprays.Steam, y: 60, order: 50);
        ComeLater(wheel);
        var pie = Game.Pie;
        pie.Base.Looks = [Mains.PizzaBaseBaked];
        Serve(0, -315);
        Stand(pipkin: -700);
        Alongside(Game.Lean(x: 700));
        await oven.Bakes(Dish, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Base, pie.Cheese);
        steam.Flows = true;
        Alongside(Game.Guest.SniffAt(Dish));
        Dish.ScaleTo(1.1f);
        await pie.IsCutWith(wheel);
        await Next(withCamera: true);
        steam.Flows = false;
    }
}
