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
    static readonly (Picture Picture, int Pieces, float Width, int Order, float Middle, float Ends, Palette Light)[] toppings =
    [
        (Vegetables.LettuceLeaf, 5, 225, 3, 225, 190, Palette.Sky), (Vegetables.TomatoSlice, 4, 200, 4, 200, 175, Palette.Teal),
        (Vegetables.RedOnionSlice, 5, 160, 4, 190, 165, Palette.Butter), (Vegetables.PickleSlice, 5, 150, 8, 75, 100, Palette.Coral),
        (Pantry.CheeseGrated, 3, 265, 6, 150, 140, Palette.Plum), (Vegetables.JalapenoRing, 4, 135, 7, 95, 120, Palette.Pink),
    ];

    static readonly TabsLook monocles = new(Pictures.Monocle, 185, new(-840, 0), new(-1250, 0), [new(0, -240), new(0, -430)], Bell) { Icon = 96 };

    readonly Layer line;                             // of sauce
    readonly Tabs tabs;
    Band? latest;                                    // jet of sauce: it takes the place of one that still flows

    public Filling(HotDogGame game) : base(game)
    {
        line = new(new Thing(Dish, 0, 168, order: 9) { Scale = new(1, 0.6f) }, 0, 0, 520) { Sticks = true };
        tabs = new(this, monocles);
        tabs.Add(Pantry.KetchupBottle, [.. bottles.Select(bottle => bottle.Sauce.Bottle)], Squirt);
        tabs.Add(Vegetables.TomatoSlice, [.. toppings.Select(topping => topping.Picture)], Lay);
    }

    /// <summary>Out of the tuba's bell they all look, two or three above the others.</summary>
    static TrayLook Bell(int count)
    {
        const float apart = 165;
        var above = count / 2;
        return new(Pictures.Bell, 560, new(0, 253), new(0, 253), 168,
            [.. TrayLook.Row(above, apart, y: apart / 2), .. TrayLook.Row(count - above, apart, y: -apart / 2)])
            { Grows = true, IsHeld = count == bottles.Length, IsPlayed = count != bottles.Length };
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
        Dish.ScaleTo(1.42f);                         // a bed for a giant
        await Dish.SlideTo(x: 0);
        await tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
    }

    /// <summary>The tuba has swallowed the bottle, and blows one line all along the sausage. Out comes the bottle, too, and whom does everybody look at?</summary>
    async Task Squirt(TrayChoice choice)
    {
        const float steps = 16;
        var (sauce, noise) = bottles[choice.Index];
        latest?.Remove();
        var jet = latest = new Band(Dish, sauce.Colour, 46, order: 10) { Taper = (0.5f, 1), LetsPressesThrough = true };
        var from = Dish.ToLocal(Game.Tuba.Place);
        Alongside(Game.Blow(noise));
        Game.Light(sauce.Colour);
        line.Wear(sauce.Drizzle);
        line.Fill = 0;
        for (var step = 0; step <= steps && jet == latest; step++)
        {
            var part = step / steps;
            line.Fill = part;
            var to = new Vector2(line.Width * (part - 0.5f), 168 + 26 * MathF.Cos(6 * MathF.PI * part));
            jet.Lie(from, new(to.X, from.Y), to);
            await After(0.03f);
        }
        jet.Remove();
        choice.Tray.Lands(choice);
        var bottle = Passing(new Image(Game, choice.Picture, width: choice.Picture.WidthIn(230), order: Layers.Controls - 1) { LetsPressesThrough = true });
        bottle.Position = Game.Tuba.Place;
        await Game.Suspicion.FallOn(bottle);
        await bottle.FadeTo(0, 0.2f).AndGone();
    }

    async Task Lay(TrayChoice choice)
    {
        choice.Tick();
        var (_, pieces, width, order, middle, ends, light) = toppings[choice.Index];
        Game.Light(light);
        var row = new Thing(Dish, order: order);     // eaten together, and not slice by slice
        for (var i = 0; i < pieces; i++)
        {
            var side = (2 * i + 1f) / pieces - 1;
            Alongside(choice.FlyTo(row, new(260 * side, float.Lerp(middle, ends, side * side)), width));
            await After(0.08f);
        }
    }
}
