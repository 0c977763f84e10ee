namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// A sauce, eight layers and the top of the bun. The child waves its wand over each: gone! And there it floats, above the others. Under every third one sits
/// the rabbit.
/// </summary>
sealed class Building(PattyBurgerGame game) : Panel<PattyBurgerGame>(game)
{
    const float Wide = 360, Aside = 600, High = -215;
    const int OnHat = 2;                             // of three places
    static readonly Filling[] kinds =
    [
        Filling.Lettuce, Filling.Patty,
        Filling.Tomato with { Layer = Pictures.LayerTomatoHearts }, Filling.Onion with { Layer = Pictures.LayerOnionFlowers },
        Filling.Cucumber with { Layer = Pictures.LayerCucumberStars }, Filling.Chili with { Layer = Pictures.LayerChiliMoons },
        Filling.Cheese, Filling.Lettuce, Filling.BunTop,
    ];

    protected override async Task Steps()
    {
        var burger = new Stack(Dish, 0, 20, Wide);
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Pictures.PuppetCross, 195, Sauce.Savoury.Length, y: -85, size: 135, new(0, 385)) with { Sway = 1 });
        Item[] layers = [.. kinds.Select((kind, i) => kind == Filling.Patty ? Serve(Mains.PattyBeefCooked, i % 3, 290) : Serve(kind.Layer, i % 3))];
        Passing(new Image(Game, Pictures.Spotlight, 190, 0, 2300, Layers.Backdrop) { LetsPressesThrough = true });
        var (drum, wand) = (new Noise(this, Loops.DrumRoll), new Wand(this, 330, -350));
        ComeLater([wand, .. layers]);
        Stand(pipkin: -590);
        await Fetch(0, -352);
        await burger.Begin(Mains.BunBottom);
        Alongside(wand.Enter());
        var sauces = await sauceTray.TryOn(bottle => burger.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        await layers[0].Enter();
        foreach (var (i, (layer, kind)) in layers.Zip(kinds).Index())
        {
            if (i % 3 == OnHat)
            {
                await OneOf<Thing>([layer, Game.Hat]).Pressed().Saying(kind.Name).Quietly();
                Alongside(kind == Filling.BunTop ? Game.Hat.Release() : Game.Hat.PopUp());
            }
            else
            {
                var wave = layer.RubbedOn(layer, 200, Twinkle, isWaved => drum.IsOn = isWaved).Saying(kind.Name);
                using (Game.Hat.Listen()) await (i > 1 ? wave : wave.ShownAtOnce());
            }
            if (i + 1 < layers.Length) Alongside(layers[i + 1].Enter());
            await sauces.End();
            Play(Effects.Cymbal);
            await (kind == Filling.Patty ? burger.LayAs(kind.Layer, layer, kind.Thick) : burger.Lay(layer, kind.Thick));
        }
        wand.Leave();
        await Game.Levitation.End();
        await Next(burger, withCamera: true);
    }

    Item Serve(Picture look, int place, float width = 320)
    {
        var layer = new Item(this, look, 0, 0, width) { HasShadow = false };
        if (place == OnHat) (layer.Position, layer.Scale) = (Game.Hat.WayIn + new Vector2(0, 0.3f * layer.Height), new(0.75f));
        else
        {
            layer.Position = new(place == 0 ? -Aside : Aside, High);
            _ = new Around(layer, 0, new(400, 170), order: -1);      // who pulls it to the burger has waved the wand, too
        }
        return layer;
    }

    void Twinkle(float part) => Game.Celebration.Burst(Game.Loop.Pointer.Place, 2);
}
