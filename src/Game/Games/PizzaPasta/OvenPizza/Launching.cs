namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Five, four, three, two, one: the oven bumps into the ceiling, plaster comes down, and it lands with the pizza done.</summary>
sealed class Launching : Panel<OvenPizzaGame>
{
    const float X = -250, LiftOff = 230, Ceiling = 560, Beat = 0.34f;
    static readonly Spray plaster = Sprays.Falling(Interface.Crumb.Recoloured(Palette.Crust, Palette.White)) with
    {
        Width = (44, 26), Life = (0.8f, 1.4f), Area = new(330, 10),
    };
    readonly Rocket rocket;
    readonly Particles falling;

    public Launching(OvenPizzaGame game) : base(game)
    {
        rocket = new(this, X, -80);
        falling = new(this, plaster, X, 520, order: Layers.Controls);
        ComeLater(rocket);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 240, guest: 640);
        Serve(520, -280);
        await rocket.DropIn();
        await rocket.OpensFor(Game.Pie, Dish);
        await rocket.TurnedOn(Voices.BakeIt);
        Game.Pie.Bake(Machine.Seconds);
        using (Allow(rocket.Pressed().TakesBack(), rocket.Puff)) await CountDown();
        await Fly();
        await rocket.GivesBack(Game.Pie, Dish);
        Cheer(Dish);
        rocket.Leave();
        Dish.SlideTo(x: 0);
        Stand(pipkin: -480, guest: 480);
        await Next(withCamera: true);
        Game.Treat = new Wheel(Game);
    }

    async Task CountDown()
    {
        for (var number = 5; number > 0; number--)
        {
            Alongside(Game.Count(number, x: 520));
            rocket.Shake(4 * (6 - number), Beat);
            if (number % 2 == 1) Alongside(Game.Guest.Jump());
            await After(Beat);
        }
    }

    async Task Fly()
    {
        var home = rocket.Position;
        rocket.IsOnTop = rocket.Burns = true;
        Play(Effects.Kettle);
        Play(Effects.WhooshIn);
        Game.Watch(new(home.X, 900));
        Game.Guest.OpenMouth(2);
        await rocket.MoveTo(home + new Vector2(0, LiftOff), 0.35f, ease: Ease.Out);           // the fire is seen first
        await rocket.MoveTo(home + new Vector2(0, Ceiling), 0.4f, ease: Ease.In);
        Play(Effects.Gong);
        falling.Burst(40);
        Game.Pipkin.Duck();
        await rocket.Shake(10, 0.3f);
        rocket.Burns = false;
        Play(Effects.Whistle);
        await rocket.MoveTo(home, 0.6f, ease: Ease.Bounce);
        rocket.IsOnTop = false;
        Play(Effects.DropPlate);
        Play(Effects.OvenDing);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(60);
        Game.Celebration.Burst(rocket.Place, 50);
    }
}
