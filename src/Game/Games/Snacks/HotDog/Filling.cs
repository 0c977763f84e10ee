namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The sausage goes to bed in its bun, with sauce and all that the child likes.</summary>
sealed class Filling : Panel
{
    static readonly (Sauce Sauce, Sound Noise)[] bottles =
    [
        (new(Pantry.KetchupBottle, Palette.Red), Effects.RudeLong), (new(Pantry.MustardBottle, Palette.Honey), Effects.RudeSqueaky),
        (new(Pantry.MayonnaiseBottle, Palette.White), Effects.RudeDeep), (new(Pantry.GreenSauceBottle, Palette.Leaf), Effects.RudeStutter),
        (new(Pantry.ChiliSauceBottle, Palette.Coral), Effects.RudeTrumpet),
    ];
    // Behind the sausage, or between it and the front of the bun.
    static readonly (Picture Picture, int Pieces, float Y, float Width, int Order)[] toppings =
    [
        (Vegetables.LettuceLeaf, 5, 135, 150, 3), (Vegetables.TomatoSlice, 4, 130, 125, 4), (Vegetables.RedOnionSlice, 5, 120, 100, 4),
        (Vegetables.PickleSlice, 5, 45, 95, 7), (Pantry.CheeseGrated, 3, 100, 160, 6), (Vegetables.JalapenoRing, 6, 60, 70, 8),
    ];

    readonly Sausage Sausage;
    readonly Item Plate;
    readonly Image Front;
    readonly Layer Sauce;
    readonly Tabs Tabs;
    readonly Suspicion Suspicion;

    public Filling(HotDogGame game) : base(game)
    {
        Sausage = game.Sausage;
        Plate = new(this, Vessels.CuttingBoard, 520, -300, 700) { Foot = (0, -0.42f, 0.95f) };
        _ = new Image(Dish, Mains.HotdogBunBack, 0, 80, 700, order: 2);
        Front = new(Dish, Mains.HotdogBunFront, 0, 80, 700, order: 10);
        Sauce = new(new Thing(Dish, 0, 125, order: 9) { Scale = new(1, 0.6f) }, 0, 0, 480);
        Suspicion = new(this, game);
        Tabs = new(this);
        Tabs.Add(Pantry.KetchupBottle, [.. bottles.Select(bottle => bottle.Sauce.Bottle)], Squirt);
        Tabs.Add(Vegetables.TomatoSlice, [.. toppings.Select(topping => topping.Picture)], Lay);
        Wait(Plate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -60));
        Sausage.PutOn(Plate, 0, 30);
        await Fetch(-390, -300);
        await Plate.Enter();
        await Sausage.DroppedOn(Dish).Saying(Voices.PutItIn);
        await GoToBed();
        await Plate.Leave();
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.SlideTo(x: 560));
        await Dish.SlideTo(x: -40);
        await Tabs.Decorate();
        await Until(() => !Suspicion.IsInTheAir);
        await Next(withCamera: true);
        await CloseOffers();                         // a bottle that has begun has its say
    }

    /// <summary>The front of the bun makes room, and covers it like a blanket.</summary>
    async Task GoToBed()
    {
        Alongside(Front.MoveTo(0, 40, 0.3f));
        await Sausage.JumpOnto(Dish, 0, 95, scale: 1.12f);
        Game.Play(Effects.Squeak);
        await Front.MoveTo(0, 80, 0.4f, ease: Ease.Back);
        Cheer(Dish);
    }

    async Task Squirt(TrayChoice bottle)
    {
        var (sauce, noise) = bottles[bottle.Index];
        Suspicion.IsInTheAir = true;
        await bottle.SquirtOnto(Sauce, sauce, noise, after: Suspicion.Fall);
        Suspicion.IsInTheAir = false;
    }

    async Task Lay(TrayChoice choice)
    {
        choice.Tick();
        var (_, pieces, y, width, order) = toppings[choice.Index];
        for (var i = 0; i < pieces; i++)
        {
            var x = (i - (pieces - 1) / 2f) * 500 / pieces;
            Alongside(choice.FlyTo(Dish, new(x, y - x * x / 5000), width, order));
            await After(0.08f);
        }
    }
}
