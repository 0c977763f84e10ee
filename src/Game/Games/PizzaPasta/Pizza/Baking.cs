namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Into the oven in the wall, out again, and cut twice.</summary>
sealed class Baking : Panel<PizzaGame>
{
    readonly BrickOven Oven;
    readonly CutterWheel Wheel;
    readonly Particles Steam;

    public Baking(PizzaGame game) : base(game)
    {
        Oven = new(this, Game.Nose, () => Game.Guest.Sneeze());
        Wheel = new(this, 720, -150);
        Steam = new(Dish, Sprays.Steam, y: 60, order: 50);
        ComeLater(Wheel);
    }

    protected override async Task Steps()
    {
        var pie = Game.Pie;
        pie.Base.Looks = [Mains.PizzaBaseBaked];
        Serve(0, -275);
        Stand(pipkin: -620);
        Alongside(Game.Lean(x: 630));
        await Oven.Bakes(Dish, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Base, pie.Cheese);
        Steam.Flows = true;
        Alongside(Game.Guest.SniffAt(Dish));
        Alongside(Dish.ScaleTo(1.1f));
        await pie.IsCutWith(Wheel);
        await Next(withCamera: true);
        Steam.Flows = false;
    }
}
