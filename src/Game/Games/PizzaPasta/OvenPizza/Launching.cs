namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Five, four, three, two, one: the oven bumps into the ceiling, plaster comes down, and it lands with the pizza done.</summary>
sealed class Launching : Panel
{
    const float Ceiling = 560, Beat = 0.5f;
    readonly OvenPizzaGame game;
    readonly Oven Oven;
    readonly Image Flames;
    readonly Particles Smoke, Plaster;

    public Launching(OvenPizzaGame game) : base(game)
    {
        this.game = game;
        Oven = new(this, -400, -60) { Colour = Palette.Steel };
        _ = new Image(Oven, Pictures.Fin, -350, -210, 170, order: -4);
        _ = new Image(Oven, Pictures.Fin, 350, -210, 170, order: -4) { Scale = new(-1, 1) };
        _ = new Image(Oven, Pictures.Nose, 0, 430, 470, order: -4);
        Flames = new(Oven, Interface.Flame, 0, -440, 230, order: -5) { Turn = 180, IsVisible = false, LetsPressesThrough = true };
        Smoke = new(this, OvenPizzaGame.Exhaust, -400, -440, order: 0);
        Plaster = new(this, Sprays.Falling(Interface.Crumb.Recoloured(Palette.Crust, Palette.White)) with { Width = (44, 26), Life = (0.8f, 1.4f), Area = new(330, 10) }, -400, 520, order: Layers.Controls);
        Wait(Oven);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 120));
        Alongside(Game.Guest.SlideTo(x: 560));
        Serve(440, -280);
        await Oven.DropIn();
        await Oven.OpensFor(Dish);
        await Oven.Door.Move(isOpen: false);
        await Oven.TurnedOn(Voices.BakeIt);
        await Fly();
        await Oven.Door.Move(isOpen: true);
        Alongside(Oven.TurnOff());
        await Oven.GivesBack(Dish);
        Cheer(Dish);
        Alongside(Oven.Leave());
        Alongside(Dish.SlideTo(x: 0));
        StandAside();
        await Next(withCamera: true);
    }

    async Task Fly()
    {
        game.Pie.Bake(Machine.Seconds);
        using (Allow(Oven.Pressed().TakesBack(), Puff)) await CountDown();
        var home = Oven.Position;
        Oven.IsOnTop = Flames.IsVisible = Smoke.Flows = true;
        Game.Play(Effects.Kettle);
        Game.Play(Effects.WhooshIn);
        Look(new(home.X, 900));
        await Oven.MoveTo(home + new Vector2(0, Ceiling), 0.6f, ease: Ease.In);
        Smoke.Flows = false;
        Game.Play(Effects.Gong);
        Plaster.Burst(40);
        Alongside(Game.Pipkin.Duck());
        await Oven.Shake(10, 0.5f);
        Flames.IsVisible = false;
        Game.Play(Effects.Whistle);
        await Oven.MoveTo(home, 0.7f, ease: Ease.Bounce);
        Oven.IsOnTop = false;
        Game.Play(Effects.DropPlate);
        Game.Play(Effects.OvenDing);
        Look(null);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) Alongside(friend.Hop(60));
        Game.Celebration.Burst(Oven.Place, 50);
    }

    void Look(Vector2? place) => (Game.Pipkin.Stares, Game.Guest.Stares) = (place, place);

    async Task CountDown()
    {
        for (var number = 5; number > 0; number--)
        {
            Alongside(game.Count(number));
            Alongside(Oven.Shake(4 * (6 - number), Beat));
            if (number % 2 == 1) Alongside(Game.Guest.Jump());
            await After(Beat);
        }
    }

    /// <summary>Impatient hands hurry it.</summary>
    async Task Puff()
    {
        Game.Play(Effects.Lever);
        Smoke.Burst(8);
        await Oven.Squash(0.05f, 0.4f);
    }
}
