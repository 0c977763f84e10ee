namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Into the oven, and two cuts.</summary>
sealed class Baking : Panel<CheesePizzaGame>
{
    readonly Oven Oven;
    readonly CutterWheel Wheel;

    public Baking(CheesePizzaGame game) : base(game)
    {
        Oven = new(this, 430, -60) { Meanwhile = () => Game.Flood.FadeTo(1, Machine.Seconds) };
        Wheel = new(this, 720, -150);
        ComeLater(Oven, Wheel);
    }

    protected override async Task Steps()
    {
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked];
        Stand(pipkin: -650, guest: -120);
        await Fetch(-430, -318, scale: 0.85f);
        await Oven.Enter();
        await Oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        Alongside(Oven.Leave());
        Alongside(Dish.ScaleTo(1.1f));
        await Dish.MoveTo(0, -263);
        await Game.Pie.IsCutWith(Wheel);
        Alongside(Dish.CircledByStar(from: 460, to: 380, high: 140));
        await Next(withCamera: true);
    }
}
