namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A napkin, ketchup, salt, and peppers that hop down to their places.</summary>
sealed class Topping : Panel
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly (Picture Shaker, Picture Grains, Palette Colour)[] salts =
    [
        (Vessels.SaltShaker, Pantry.SaltGrains, Palette.White), (Pantry.PaprikaShaker, Pantry.RedSpiceGrains, Palette.Red),
        (Pantry.OreganoShaker, Pantry.HerbFlakes, Palette.Leaf),
    ];
    static readonly Vector2[] places = [new(-110, -40), new(120, -150), new(-10, -110), new(-165, -185), new(100, 40)];

    /// <summary>Today things come from above, and the wind takes them along.</summary>
    static readonly TabsLook umbrellas = new(Pictures.UmbrellaAbove, 130, new(870, 0), new(1100, 0), [new(0, 405), new(0, 258), new(0, 111), new(0, -36)],
        static count => TrayLook.Held(Pictures.Parachute, 215, count, y: -111, size: 130, open: new(-75, 441)) with { Shut = new(-400, 800), Gone = new(250, 800), Noise = Effects.Sigh, Sway = 1.5f }) { Noise = Effects.Pop };

    readonly Mountain Mountain;
    readonly Volcano Volcano;
    readonly Layer Napkin, Ketchup, Salt;
    readonly Tabs Tabs;
    Image[] peppers = [];

    public Topping(NachosGame game) : base(game)
    {
        (Mountain, Volcano) = (game.Mountain, game.Volcano);
        Napkin = new(Dish, 0, -50, 1040, order: -2);
        Ketchup = new(Mountain, 0, 10, 300, order: 8);
        Salt = new(Mountain, -5, 20, 330, order: 9);
        Tabs = new(this, umbrellas);
        Tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            async choice => { await Napkin.SlideUnder(choice.Picture); Cheer(Dish); }).Unfold();
        Tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)],
            choice => choice.SquirtOnto(Ketchup, Sauce.Savoury[choice.Index]));
        Tabs.Add(Vessels.SaltShaker, [.. salts.Select(salt => salt.Shaker)], Shake);
        Tabs.Add(Vegetables.JalapenoRing, [Vegetables.JalapenoRing, Vegetables.ChiliRedSlice, Vegetables.CapsicumYellowSlice.Recoloured(Palette.Butter, Palette.Plum)], LetHop);
    }

    protected override async Task Steps()
    {
        Serve(0, -278, scale: 1.1f);
        Stand(pipkin: -640, guest: 555);
        Allow(Mountain.Pressed().TakesBack(), Volcano.Spit);
        await Tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
    }

    async Task Shake(TrayChoice choice)
    {
        var (_, grains, colour) = salts[choice.Index];
        var shaker = await choice.FlyTo(Dish, Mountain.Position + Mountain.Summit + new Vector2(0, 160), 150, order: 20);
        Salt.Wear(Pantry.SaltStrewn.Recoloured(Palette.White, colour));
        await shaker.Season(Salt, grains);
        shaker.Remove();
    }

    /// <summary>They take the place of those that were there, which hop on, off the plate.</summary>
    async Task LetHop(TrayChoice choice)
    {
        foreach (var pepper in peppers) Alongside(pepper.HopOff());
        peppers = [.. places.Select(_ => new Image(Mountain, choice.Picture, width: 74, order: 7) { Position = Mountain.Summit, IsVisible = false })];
        foreach (var (pepper, place) in peppers.Zip(places))
        {
            pepper.IsVisible = true;
            Alongside(Mountain.HopDown(pepper, place));
            await After(0.15f);
        }
    }
}
