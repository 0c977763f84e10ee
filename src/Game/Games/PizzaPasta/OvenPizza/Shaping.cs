namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The dough is rolled out and gets the shape that the child chooses.</summary>
sealed class Shaping : Panel
{
    readonly OvenPizzaGame game;
    readonly Food Dough;
    readonly Tool Pin;
    readonly Tray Shapes;

    public Shaping(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Dough = new(Dish, Mains.DoughBall, 0, 42, 540, order: 2) { Looks = [Mains.DoughFlat1, Mains.DoughFlat2, Mains.DoughFlat3], Scale = new(1, 0.55f) };
        Pin = new(this, Craft.Rolling, 620, -80);
        Shapes = new(this, [.. Pie.Shapes.Select(static shape => shape.Raw)], size: 170) { Key = "SelectedShape" };
        Wait(Pin);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -280);
        await Pin.Enter();
        await Pin.WorkOn(Dough);
        await Pin.Leave();
        Cheer(Dish);
        await using (await Shapes.TryOn(Show)) await Next();
        Dough.Remove();
    }

    Task Show(TrayChoice choice)
    {
        Dough.IsVisible = false;
        game.Pie.Shape = choice.Index;
        Game.Play(Effects.Squeak);
        return game.Pie.Squash();
    }
}
