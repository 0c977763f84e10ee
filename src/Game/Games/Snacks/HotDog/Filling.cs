namespace Pipkin.Games.Snacks.HotDog;

/// <summary>The sausage goes to bed in its bun, with sauce and all that the child likes.</summary>
sealed class Filling : Panel<HotDogGame>
{
    static readonly (Sauce Sauce, Sound Noise)[] bottles =
    [
        (new(Pantry.MustardBottle, Palette.Honey), Effects.RudeSqueaky), (new(Pantry.MayonnaiseBottle, Palette.White), Effects.RudeDeep),
        (new(Pantry.GreenSauceBottle, Palette.Leaf), Effects.RudeStutter), (new(Pantry.KetchupBottle, Palette.Red), Effects.RudeLong),
        (new(Pantry.ChiliSauceBottle.Recoloured(Palette.Coral, Palette.Orange), Palette.Orange), Effects.RudeTrumpet),
    ];
    // In rows that follow the bun: they peep out behind the sausage, or between it and the front.
    static readonly (Picture Picture, int Pieces, float Width, int Order, float Middle, float Ends)[] toppings =
    [
        (Vegetables.LettuceLeaf, 5, 150, 3, 225, 190), (Vegetables.TomatoSlice, 4, 130, 4, 200, 175), (Vegetables.RedOnionSlice, 5, 100, 4, 190, 165),
        (Vegetables.PickleSlice, 5, 95, 8, 75, 100), (Pantry.CheeseGrated, 3, 190, 6, 150, 140), (Vegetables.JalapenoRing, 4, 80, 7, 95, 120),
    ];

    static readonly TabsLook monocles = new(Pictures.Monocle, 125, new(-850, 0), new(-1250, 0), [new(0, -400), new(150, -400)], Bell);

    readonly Layer sauce;
    readonly Tabs tabs;

    public Filling(HotDogGame game) : base(game)
    {
        sauce = new(new Thing(Dish, 0, 168, order: 9) { Scale = new(1, 0.6f) }, 0, 0, 480);
        tabs = new(this, monocles);
        tabs.Add(Pantry.KetchupBottle, [.. bottles.Select(bottle => bottle.Sauce.Bottle)], Squirt);
        tabs.Add(Vegetables.TomatoSlice, [.. toppings.Select(topping => topping.Picture)], Lay);
    }

    /// <summary>Out of the tuba's bell they all look, two or three above the others.</summary>
    static TrayLook Bell(int count)
    {
        const float apart = 158;
        var above = count / 2;
        return new(Pictures.Bell, 560, new(0, 253), new(0, 253), 138,
            [.. TrayLook.Row(above, apart, y: apart / 2), .. TrayLook.Row(count - above, apart, y: -apart / 2)]) { Grows = true, IsHeld = count == bottles.Length };
    }

    /// <summary>Whoever blushes is looked at from near.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var plate = new Item(this, Pictures.GrillGlowing, 520, -290, 700);
        _ = new Image(Dish, Mains.HotdogBunBack, 0, 80, 700, order: 2);
        var front = new Image(Dish, Mains.HotdogBunFront, 0, 80, 700, order: 10);
        ComeLater(plate);
        Stand(pipkin: -640);
        Game.Sausage.PutOn(plate, 0, 30);
        await Fetch(-390, -300);
        await plate.Enter();
        await Game.Sausage.DroppedOn(Dish).Saying(Voices.PutItIn);
        front.MoveTo(0, 40, 0.3f);                   // it makes room, and covers him like a blanket
        await Game.Sausage.JumpOnto(Dish, 0, 125, scale: 1.12f);
        Play(Effects.Squeak);
        await front.MoveTo(0, 80, 0.4f, ease: Ease.Back);
        Cheer(Dish);
        plate.Leave();
        Dish.ScaleTo(1.12f);
        await Dish.SlideTo(x: -60);
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
    }

    Task Squirt(TrayChoice bottle)
    {
        var (sauce, noise) = bottles[bottle.Index];
        Alongside(Game.Blow());
        foreach (var x in (int[])[-170, 0, 170]) Alongside(Spit(sauce, x));
        return bottle.SquirtOnto(this.sauce, sauce, noise, after: Game.Suspicion.FallOn);
    }

    /// <summary>The tuba is quicker than any bottle.</summary>
    async Task Spit(Sauce sauce, float x)
    {
        var drop = new Image(Dish, Pictures.Blot.Recoloured(Palette.Red, sauce.Colour), width: 92, order: 9) { LetsPressesThrough = true };
        drop.Position = Dish.ToLocal(Game.Tuba.Place);
        await drop.JumpTo(new(x, 168), 90, 0.25f);
        Play(Effects.ButterPlop, 0.6f);
        drop.Squash(0.3f);
        await drop.FadeTo(0, 0.3f, delay: 1.2f).AndGone();
    }

    async Task Lay(TrayChoice choice)
    {
        choice.Tick();
        var (_, pieces, width, order, middle, ends) = toppings[choice.Index];
        var row = new Thing(Dish, order: order);     // eaten together, and not slice by slice
        for (var i = 0; i < pieces; i++)
        {
            var side = (2 * i + 1f) / pieces - 1;
            Alongside(choice.FlyTo(row, new(260 * side, float.Lerp(middle, ends, side * side)), width));
            await After(0.08f);
        }
    }
}
