namespace Pipkin.Games.Meals.Barbecue;

/// <summary>What the child likes on its barbecue, and something cold beside it.</summary>
sealed class Serving(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    // On both pieces, or round them.
    static readonly (Picture Picture, float Width, (float, float)[] Places)[] toppings =
    [
        (Sweets.LemonSlice, 95, [(-230, 85), (110, 85)]), (Vegetables.ParsleyLeaf, 80, [(-160, 96), (180, 96)]), (Vegetables.ChiliRedSlice, 60, [(-155, 50), (185, 50)]),
        (Vegetables.CornSlice, 110, [(-110, -45)]), (Vegetables.CherryTomato, 90, [(0, -55)]), (Vegetables.CapsicumYellowSlice, 110, [(120, -48)]),
        (Vegetables.SaladMix, 220, [(0, 150)]),
    ];
    static readonly Palette[] drinks = [Palette.Orange, Palette.Berry, Palette.Lettuce, Palette.Plum, Palette.Teal];
    // The racket again: this time it is a tray, and what is pulled back on its strings flies to the dish.
    static readonly TrayLook strings = new(Pictures.RacketLying, 960, new(-440, -265), new(-1500, -265), 120,
        [.. TrayLook.Row(4, 142, x: -130, y: 62), .. TrayLook.Row(3, 142, x: -130, y: -62)])
        { Noise = Effects.Twang, Elastic = Palette.Cream };
    // Between the trees hang lanterns. Something cold shines in each of these.
    static readonly TrayLook lanterns = TrayLook.Held(Pictures.Lantern, 209, drinks.Length, y: -33, size: 128, open: new(0, 416)) with { Sway = 0.5f, Noise = Effects.Switch };
    int pinches;

    protected override async Task Steps()
    {
        BarbecueGame.Spread(this);
        var toppingTray = new Tray(this, [.. toppings.Select(static topping => topping.Picture)], strings);
        Garnish[] garnishes = [.. toppings.Select(topping => new Garnish(Dish, topping.Width, topping.Places) { ComesTogether = true, Carriers = Game.Breasts })];
        var glass = Game.Glass = new(this, Ware.Glass, 730, -190, 230);
        Content[] juices = [.. drinks.Select(glass.Fill)];
        var drinkTray = new Tray(this, [.. drinks.Select(static colour => Pictures.Drink.Recoloured(Palette.Orange, colour))], lanterns) { Goal = glass };
        foreach (var tray in (Tray[])[toppingTray, drinkTray]) tray.Lock(last: 2);
        ComeLater(glass);
        Serve(380, -250);
        Stand(pipkin: -560, guest: 730);
        await using (await toppingTray.TryOn(Lay, Voices.DecorateIt)) await Next();
        Stand(pipkin: -760);
        Dish.MoveTo(-70, -270, scale: 1.5f);
        await glass.Enter();
        Allow(Dish.Pressed().TakesBack(), Sizzle);
        await using (await drinkTray.TryOn(Fill)) await Next(withCamera: true);
        await glass.Done();

        async Task Lay(TrayChoice choice)
        {
            await garnishes[choice.Index].Lay(choice);
            Alongside(Pinch(++pinches));
        }

        // It is still hot. Must somebody see to that again?
        void Sizzle()
        {
            var breast = Game.Breasts[pinches % 2];
            Play(Effects.Spray, speed: 1.2f);
            breast.Hop(120, 0.5f);
            new Particles(breast, Sprays.Steam, y: 60, order: 6).Burst(8);
            Alongside(Pinch(++pinches));
        }

        async Task Fill(TrayChoice choice)
        {
            await glass.Done();                      // of what the child has chosen before
            var colour = drinks[choice.Index];
            foreach (var juice in juices) juice.Opacity = 0;
            Stick(Vessels.Straw.Recoloured(Palette.Coral, colour));
            await choice.PourInto(glass, Liquid.Thin(colour), juices[choice.Index]);
        }
    }

    /// <summary>Not hot, says the dragon, and feels it. Then he has to wave his paw, longer every time.</summary>
    async Task Pinch(int number)
    {
        var dragon = Game.Guest;
        await dragon.Left.Poke(Game.Breasts.MaxBy(static breast => breast.Place.X)!.Place);
        Play(Effects.Squeak, speed: 0.9f + 0.1f * number);
        dragon.Hop(25 * number, 0.4f);
        for (var wave = 0; wave < 3 * number && number == pinches; wave++) await dragon.Left.Raise(wave % 2 == 0 ? -215 : -150, -30, 0.09f);
        if (number != pinches) return;
        Alongside(dragon.Left.DrawBack());
        dragon.ShakeHead();
    }

    /// <summary>Each drink brings its own.</summary>
    void Stick(Picture colour)
    {
        var count = Game.Straws.Count;
        if (Game.Straws.Exists(straw => straw.Picture == colour)) return;
        var straw = new Image(Game.Glass.Inside, colour, 14 * count - 20, 90, 95) { Turn = -5 * count, LetsPressesThrough = true };
        Game.Straws.Add(straw);
        Alongside(straw.PopUp());
    }
}
