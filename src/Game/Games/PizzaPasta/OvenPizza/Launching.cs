namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Five, four, three, two, one: the oven flies once round above the moon, and lands with the pizza done.</summary>
sealed class Launching : Panel<OvenPizzaGame>
{
    const float X = -270, LiftOff = 230, Beat = 0.34f;
    readonly Rocket rocket;

    public Launching(OvenPizzaGame game) : base(game)
    {
        rocket = new(this, X, -80);
        ComeLater(rocket);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 420, guest: 780);              // the pizza flies past them
        Serve(450, -280, scale: 1.15f);
        await rocket.DropIn();
        await rocket.OpensFor(Game.Pie, Dish);
        Dish.SlideTo(x: 1500);                       // an empty tray is nothing to look at
        await rocket.TurnedOn(Voices.BakeIt);
        Game.Pie.Bake(Machine.Seconds);
        using (Allow(rocket.Pressed().TakesBack(), rocket.Puff)) await CountDown();
        await Fly();
        await rocket.GivesBack(Game.Pie, Dish);
        var steam = new Particles(Dish, Sprays.Steam, y: 60, order: 20) { Flows = true };
        Cheer(Dish);
        rocket.Leave();
        Dish.SlideTo(x: 0);
        Stand(pipkin: -480, guest: 480);
        await Next(withCamera: true);
        steam.Remove();
        Game.Treat = new Wheel(Game);
    }

    async Task CountDown()
    {
        for (var number = 5; number > 0; number--)
        {
            Alongside(Game.Count(number, 120, 160));
            rocket.Shake(4 * (6 - number), Beat);
            rocket.Swell(6 - number);
            if (number % 2 == 1) Alongside(Game.Guest.Jump());
            await After(Beat);
        }
    }

    /// <summary>The room stays behind. Up there it goes round, or wherever a finger leads it.</summary>
    async Task Fly()
    {
        const int legs = 14;
        const float leg = 0.12f, high = 1080;
        var (home, space) = (rocket.Position, new Image(Game, Pictures.OnTheMoon, 0, high, 1920, Layers.Controls - 1) { LetsPressesThrough = true });
        rocket.IsOnTop = rocket.Burns = true;
        Play(Effects.Kettle);
        Play(Effects.WhooshIn);
        Game.Watch(new(home.X, 900));
        Game.Guest.OpenMouth(2);
        await rocket.MoveTo(home + new Vector2(0, LiftOff), 0.35f, ease: Ease.Out);           // the fire is seen first
        space.MoveTo(0, 0, 0.35f);
        rocket.ScaleTo(0.5f, 0.5f);
        Play(Effects.Whee);
        for (var i = 1; i <= legs; i++)
        {
            var (y, x) = MathF.SinCos(MathF.PI - MathF.Tau * i / legs);
            var place = Game.Loop.Pointer is { IsDown: true } finger ? finger.Place : new(X + 330 + 440 * x, 130 + 230 * y);
            var way = place - rocket.Position;
            rocket.TurnTo(rocket.Turn + MathF.IEEERemainder(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)) - 90 - rocket.Turn, 360), leg);
            await rocket.MoveTo(place, leg, ease: Ease.Linear);
        }
        Play(Effects.Whistle);
        Dish.SlideTo(x: 450);
        Alongside(space.MoveTo(0, high, 0.35f).AndGone());
        rocket.Burns = false;
        rocket.TurnTo(360 * MathF.Round(rocket.Turn / 360), 0.3f);
        rocket.ScaleTo(1, 0.3f);
        await rocket.MoveTo(home + new Vector2(0, LiftOff), 0.3f);
        await rocket.MoveTo(home, 0.5f, ease: Ease.Bounce);
        (rocket.IsOnTop, rocket.Turn) = (false, 0);
        Play(Effects.DropPlate);
        Play(Effects.OvenDing);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(60);
        Game.Celebration.Burst(rocket.Place, 50);
    }
}
