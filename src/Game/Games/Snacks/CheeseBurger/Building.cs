namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// High above the drive-in hangs a sign as large as a house, and all its tubes are dark: patty, ketchup, a cheese that melts, three vegetables, and the top of the bun. A finger
/// that runs along one lights it, and what glows so well is soon the real thing. Only ketchup comes out of a petrol pump, and cheese by car.
/// </summary>
sealed class Building(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game, Pictures.NeonWall)
{
    const float Large = 1.75f, Foot = -452;
    const int Tubes = 7;
    static readonly TrayLook menu = TrayLook.Held(Pictures.DeliveryCar, 290, 3, y: 85, size: 165, new(0, 325)) with
    { Shut = new(-1500, 325), Gone = new(1500, 325), Noise = Effects.NoseTrumpet };
    readonly Stack burger = game.Burger;
    Cradle[] cradles = [];
    Cheese? cheese;
    int lit;

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. CheeseBurgerGame.Cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], menu);
        cheeseTray.Lock(last: 1);
        var patty = new NeonTube(this, Pictures.TubePatty, Palette.Orange, -130);
        var ketchup = new NeonTube(this, Pictures.TubeSauce, Palette.Red, -35);
        var cheeseTube = new NeonTube(this, Pictures.TubeCheese, Palette.Butter, 58);
        var bun = new NeonTube(this, Pictures.TubeBun, Palette.Honey, 405);      // behind the slices, into which it reaches
        var slices = new (Drawing Look, Palette Colour, Picture Layer, Sound Name)[]
        {
            (Pictures.TubeSlices, Palette.Coral, Mains.LayerTomato, Voices.Tomato), (Pictures.TubeSlices, Palette.Pink, Mains.LayerOnion, Voices.Onion),
            (Pictures.TubeSlices, Palette.Leaf, Mains.LayerCucumber, Voices.Cucumber),
        }.Index().ToDictionary(one => new NeonTube(this, one.Item.Look, one.Item.Colour, 145 + 78 * one.Index), static one => one.Item);
        cradles = [new(this, Game.Pipkin, -725), new(this, Game.Guest, 725)];
        var pump = new KetchupPump(this, 452, -335, Game.Guest, Game.Pipkin);
        burger.ServeOn(this, Foot);
        (burger.Scale, burger.Order) = (new(Large), 3);
        await burger.Begin(Mains.BunBottom);
        // So that patty and bun, both brown, are two.
        Alongside(new Image(burger.Layers[0], Mains.LayerLettuce, 0, 38, 1.05f * burger.Width, order: 1) { LetsPressesThrough = true }.PopUp());
        patty.Glimmer();
        await patty.Lit().Saying(Voices.Meat).ShownAtOnce();
        var before = Lay(patty, Game.Patty.Edge, 0.15f);
        ketchup.Glimmer();
        await pump.Nozzle.DroppedOn(burger).Saying(Voices.Ketchup).ShownAtOnce();
        Alongside(Shine(ketchup));
        await before;
        await burger.Take(Sauce.Savoury[0], async layer =>
        {
            await pump.Nozzle.PourOnto(layer, Sauce.Savoury[0].Liquid, seconds: 0.5f);
            ketchup.IsVisible = false;
        });
        pump.Nozzle.GoHome();
        Alongside(pump.Splash());
        cheeseTube.Glimmer();
        var trying = await cheeseTray.TryOn(LayCheese, Voices.Cheese);
        foreach (var slice in slices.Keys) slice.Glimmer();
        await Each(slices.Keys, left => Any([.. left.Select(static tube => tube.Lit())]).Saying(slices[left[0]].Name), async slice =>
        {
            await trying.End();
            await (before = LayAfter(before, slice));
        });
        bun.Glimmer();
        await bun.Lit().Saying(Voices.Bun);
        await Lay(bun, Mains.BunTop, 0.3f);
        Alongside(Blaze());
        await Next(burger, withCamera: true);

        // All of it is real now, and the sign has nothing to do but to blaze.
        async Task Blaze()
        {
            var (pink, green) = (Pictures.NeonBlaze, Pictures.NeonBlaze.Recoloured(Palette.Pink, Palette.Leaf).Recoloured(Palette.Butter, Palette.Rose));
            var blaze = new Image(this, pink, 0, -20, 800, order: 2) { LetsPressesThrough = true };
            for (var flash = 1; ; flash++)
            {
                if (flash < 4) Play(Effects.Switch, speed: 0.8f + 0.2f * flash);
                blaze.Squash(0.03f, 0.3f);
                await After(0.4f);
                blaze.Picture = flash % 2 == 0 ? pink : green;
            }
        }

        async Task LayAfter(Task earlier, NeonTube slice)
        {
            await earlier;
            await Lay(slice, slices[slice].Layer, 0.08f);
        }

        async Task LayCheese(TrayChoice choice)
        {
            if (cheeseTube.IsVisible) await Shine(cheeseTube);
            (cheeseTube.IsVisible, Game.Cheese) = (false, CheeseBurgerGame.Cheeses[choice.Index]);
            var slab = cheese = new(burger, Game.Cheese, burger.Width) { Position = burger.ToLocal(choice.Start), IsOnTop = true };
            await burger.TryOn(() => burger.Lay(slab, 0.16f));
            Alongside(slab.Droop());
            Cheer(burger);
        }
    }

    async Task Lay(NeonTube tube, Picture layer, float thick)
    {
        await Shine(tube);
        await burger.LayAs(layer, tube, thick);
        cheese?.Sag();
    }

    /// <summary>Up go those who look after the sign, with a jolt.</summary>
    async Task Shine(NeonTube tube)
    {
        lit++;
        foreach (var cradle in cradles) cradle.Rise((float)lit / Tubes);
        Game.Celebration.Burst(tube.Place, 4 * lit);
        await tube.Flicker();
    }

    protected internal override void TidyUp()
    {
        burger.ServeOn(Dish, 20);
        burger.Order = 2;
        Game.Pipkin.ComeBack(Game, -690);
        Game.Guest.ComeBack(Game, 470);
    }
}
