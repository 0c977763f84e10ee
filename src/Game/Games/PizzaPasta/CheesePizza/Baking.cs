namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Into the oven, and two cuts.</summary>
sealed class Baking(CheesePizzaGame game) : Panel<CheesePizzaGame>(game)
{
    protected override async Task Steps()
    {
        var oven = new Oven(this, 430, -60);
        oven.Meanwhile = Melt;
        var wheel = new CutterWheel(this, 720, -150);
        ComeLater(oven, wheel);
        Game.Pie.Base.Looks = [Mains.PizzaBaseBaked];
        Stand(pipkin: -650, guest: -120);
        await Fetch(-430, -318, scale: 0.85f);
        await oven.Enter();
        await oven.Bakes(Dish, ByHand.Shut | ByHand.TurnedOn, Game.Pie.Base, Game.Pie.Cheese);
        oven.Leave();
        await Dish.MoveTo(0, -263, scale: 1.1f);
        await Game.Pie.IsCutWith(wheel, first: Game.Pet.Burst);
        Alongside(Dish.CircledByStar(from: 460, to: 380, high: 140));
        await Next(withCamera: true);

        Task Melt()
        {
            foreach (var cheese in Game.Snow) cheese.FadeTo(1, Machine.Seconds);
            return Game.Pet.WarmItself(oven);
        }
    }

    protected internal override void TidyUp() => Game.Pet.SettleDown();
}
