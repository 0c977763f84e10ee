namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Into the oven, out again, and cut twice.</summary>
sealed class Baking : Panel
{
    readonly PizzaGame Pizza;
    readonly Oven Oven;
    readonly CutterWheel Wheel;
    readonly Particles Steam;

    public Baking(PizzaGame game) : base(game)
    {
        Pizza = game;
        Oven = new(this, 430, -60) { Meanwhile = Watch };
        Wheel = new(this, 720, -150);
        Steam = new(Dish, Sprays.Steam, y: 60, order: 50);
        Wait(Oven, Wheel);
    }

    protected override async Task Steps()
    {
        var pie = Pizza.Pie;
        pie.Base.Looks = [Mains.PizzaBaseBaked];
        Alongside(Game.Pipkin.SlideTo(x: -650));
        Alongside(Pizza.Lean(x: -120));
        await Oven.Enter();
        await Fetch(-430, -318, scale: 0.85f);
        await Oven.Bakes(Dish, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn, pie.Base, pie.Cheese);
        Steam.Flows = true;
        Alongside(Game.Guest.SniffAt(Dish));
        Alongside(Oven.Leave());
        Alongside(Dish.ScaleTo(1.1f));
        await Dish.MoveTo(0, -263);
        await Wheel.Enter();
        foreach (var cut in pie.Cuts) await Wheel.Cuts(Dish, cut);
        await Wheel.Leave();
        await Next(withCamera: true);
        Steam.Flows = false;
    }

    /// <summary>The fox can't take his eyes off the glass.</summary>
    async Task Watch()
    {
        for (var i = 0; i < 2; i++) await Game.Guest.SniffAt(Oven);
    }
}
