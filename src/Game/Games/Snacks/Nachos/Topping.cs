namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A napkin, a sauce that erupts, salt, and peppers that hop down to their places. The sauce from the pan stands beside them, for dipping.</summary>
sealed class Topping : Panel<NachosGame>
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    static readonly (Picture Shaker, Picture Grains, Palette Colour)[] salts =
    [
        (Vessels.SaltShaker, Pantry.SaltGrains, Palette.White), (Pantry.PaprikaShaker, Pantry.RedSpiceGrains, Palette.Red),
        (Pantry.OreganoShaker, Pantry.HerbFlakes, Palette.Leaf),
    ];
    // Of each kind of pepper: all of them have room on the mountain, between the olives.
    static readonly Vector2[][] places =
    [
        [new(-90, -200), new(5, -85), new(-205, -105), new(125, -200), new(75, 55)],
        [new(5, -20), new(-30, -140), new(-130, -5), new(135, -30), new(-45, 115)],
        [new(65, -110), new(-145, -70), new(-15, -200), new(-90, 55), new(30, 120)],
    ];

    static readonly Vector2 crater = new(-705, -190);
    // They hang from the palm.
    static readonly TabsLook coconuts = new(Pictures.Coconut, 158, Vector2.Zero, new(0, 800), [new(735, 390), new(872, 330), new(735, 225), new(872, 165)], Spat)
        { Noise = Effects.Burp, Icon = 88 };

    /// <summary>The volcano spits them out, and under their umbrellas they stay in the air above it.</summary>
    static TrayLook Spat(int count)
    {
        const float wide = 240, apart = 118;
        Vector2[] places = [.. new Vector2[] { new(-apart, 105), new(apart, 165), new(-apart, -150), new(apart, -90) }.Take(count)];
        var picture = new Collage($"{count} parachutes", new(480, 660), [.. places.Select(static place => (Pictures.Parachute, place.X, place.Y + 45, wide))]);
        return new(picture, picture.Size.X, crater with { Y = 45 }, crater, 172, [.. places.Select(static place => place - new Vector2(0, 48))])
            { Grows = true, Noise = Effects.Burp, Sway = 1.5f };
    }

    readonly Layer napkin, salt;
    readonly Image dip;
    readonly Tabs tabs;
    readonly Image[][] peppers = [.. places.Select(static _ => Array.Empty<Image>())];

    public Topping(NachosGame game) : base(game)
    {
        napkin = new(Dish, 0, -50, 1040, order: -2);
        dip = new(Dish, Pantry.KetchupBowl, 255, 22, 175, order: 7) { IsVisible = false };
        salt = new(Game.Mountain, -5, 20, 330, order: 9);
        tabs = new(this, coconuts);
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            async choice => { await napkin.SlideUnder(choice.Picture); Cheer(Dish); }).Unfold();
        tabs.Add(Pantry.KetchupBottle, [.. Sauce.Savoury.Select(sauce => sauce.Bottle)], Feed);
        tabs.Add(Vessels.SaltShaker, [.. salts.Select(salt => salt.Shaker)], Shake);
        tabs.Add(Vegetables.JalapenoRing, [Vegetables.JalapenoRing, Vegetables.ChiliRedSlice, Vegetables.CapsicumYellowSlice.Recoloured(Palette.Butter, Palette.Plum)], LetHop);
    }

    /// <summary>Next to a mountain everybody is small.</summary>
    protected internal override View View => NachosGame.Valley;

    protected override async Task Steps()
    {
        Serve(60, -290, scale: 1.32f);
        Stand(pipkin: -340, guest: 480);
        NachosGame.AddVolcano(this, crater - new Vector2(0, 115), 450).WhenTouched = () => Play(Effects.Burp);
        Alongside(dip.PopUp());
        Allow(Game.Mountain.Pressed().TakesBack(), Game.Volcano.Spit);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
    }

    /// <summary>Into the crater with it, bottle and all. Gulp... and out comes nothing but sauce.</summary>
    async Task Feed(TrayChoice choice)
    {
        var summit = Game.Mountain.Position + Game.Mountain.Summit;
        var bottle = await choice.FlyTo(Dish, summit + new Vector2(0, 130), 170, order: 4);
        Play(Effects.Gulp);
        await bottle.MoveTo(summit - new Vector2(0, 60), 0.2f, ease: Ease.In).AndGone();
        Alongside(Game.Umbrella.Flinch());
        await Game.Volcano.Erupt(Sauce.Savoury[choice.Index].Colour);
    }

    async Task Shake(TrayChoice choice)
    {
        var (_, grains, colour) = salts[choice.Index];
        var shaker = await choice.FlyTo(Dish, Game.Mountain.Position + Game.Mountain.Summit + new Vector2(0, 160), 150, order: 20);
        salt.Wear(Pantry.SaltStrewn.Recoloured(Palette.White, colour));
        await shaker.Season(salt, grains);
        await shaker.Done();
        shaker.Remove();
    }

    /// <summary>Each kind has its places. Those of the same kind that were there hop on, off the plate.</summary>
    async Task LetHop(TrayChoice choice)
    {
        foreach (var pepper in peppers[choice.Index]) Alongside(pepper.HopOff());
        var mountain = Game.Mountain;
        peppers[choice.Index] = [.. places[choice.Index].Select(_ => new Image(mountain, choice.Picture, width: 66, order: 7) { Position = mountain.Summit, IsVisible = false })];
        foreach (var (pepper, place) in peppers[choice.Index].Zip(places[choice.Index]))
        {
            pepper.IsVisible = true;
            Alongside(mountain.HopDown(pepper, place));
            await After(0.15f);
        }
    }
}
