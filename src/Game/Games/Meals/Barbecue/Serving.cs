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
    int pinches;

    /// <summary>There are lanterns between the trees. Something good shines in each of these.</summary>
    static TrayLook Lanterns(int count, float size)
    {
        var wide = 1.63f * size;
        return TrayLook.Held(Pictures.Lantern, wide, count, y: -0.16f * wide, size, open: new(0, 556 - 0.67f * wide)) with
            { Sway = 0.5f, Noise = Effects.Switch, Elastic = Palette.Butter };
    }

    protected override async Task Steps()
    {
        var toppingTray = new Tray(this, [.. toppings.Select(static topping => topping.Picture)], Lanterns(toppings.Length, size: 110));
        Garnish[] garnishes = [.. toppings.Select(topping => new Garnish(Dish, topping.Width, topping.Places) { ComesTogether = true, Carriers = Game.Breasts })];
        var glass = Game.Glass = new(this, Ware.Glass, 582, -190, 230);
        Content[] juices = [.. drinks.Select(glass.Fill)];
        var drinkTray = new Tray(this, [.. drinks.Select(static colour => Pictures.Drink.Recoloured(Palette.Orange, colour))], Lanterns(drinks.Length, size: 128)) { Goal = glass };
        foreach (var tray in (Tray[])[toppingTray, drinkTray]) tray.Lock(last: 2);
        ComeLater(glass);
        Serve(-60, -270, scale: 1.15f);
        Stand(pipkin: -760, guest: 730);
        await using (await toppingTray.TryOn(Lay, Voices.DecorateIt)) await Next();
        await glass.Enter();
        await using (await drinkTray.TryOn(Fill)) await Next(withCamera: true);

        async Task Lay(TrayChoice choice)
        {
            await garnishes[choice.Index].Lay(choice);
            Alongside(Pinch(++pinches));
        }

        async Task Fill(TrayChoice choice)
        {
            foreach (var juice in juices) juice.Opacity = 0;
            Play(Effects.PourWater);
            var straw = Vessels.Straw.Recoloured(Palette.Coral, drinks[choice.Index]);
            if (!Game.Straws.Exists(hidden => hidden.Picture == straw)) Alongside(Hide(straw));
            await juices[choice.Index].Rise(0.8f);
            await glass.Squash();
        }
    }

    /// <summary>Not hot, says the panda, and feels it. Then he has to wave his paw, longer every time.</summary>
    async Task Pinch(int number)
    {
        var panda = Game.Guest;
        await panda.Left.Poke(Game.Breasts.MaxBy(static breast => breast.Place.X)!.Place);
        Play(Effects.Squeak, speed: 0.9f + 0.1f * number);
        panda.Hop(25 * number, 0.4f);
        for (var wave = 0; wave < 3 * number && number == pinches; wave++) await panda.Left.Raise(wave % 2 == 0 ? -215 : -150, -30, 0.09f);
        if (number != pinches) return;
        Alongside(panda.Left.DrawBack());
        panda.ShakeHead();
    }

    /// <summary>He hums, as if he knew nothing of it.</summary>
    async Task Hide(Picture colour)
    {
        var count = Game.Straws.Count;
        var straw = new Image(Game.Guest, colour, 70 + 34 * count, 150 - 12 * count, 95, order: -1) { Turn = -8 * count, IsVisible = false, LetsPressesThrough = true };
        Game.Straws.Add(straw);
        Play(Effects.Hum);
        await straw.PopUp();
    }
}
