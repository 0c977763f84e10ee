namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A sauce, eight layers and the top of the bun. They float above each other until all are there. Under every third one sits the rabbit.</summary>
sealed class Building(PattyBurgerGame game) : Panel<PattyBurgerGame>(game)
{
    const float Wide = 400, Aside = 640, Low = -300;
    const int OnHat = 2;                             // of three places
    static readonly Filling[] kinds =
    [
        Filling.Lettuce, Filling.Patty, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.BunTop,
    ];
    Noise? drum;                                     // rolls as long as a layer is carried

    protected override async Task Steps()
    {
        var burger = new Stack(Dish, 0, 20, Wide);
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Pictures.PuppetCross, 195, Sauce.Savoury.Length, y: -85, size: 135, new(0, 385)) with { Sway = 1 });
        Item[] plates = [.. new[] { -Aside, Aside }.Select(x => new Item(this, Vessels.PlateYellow, x, Low, 400, order: -2) { IsLoose = false })];
        Item[] layers = [.. kinds.Select((kind, i) => kind == Filling.Patty ? Serve(Mains.PattyBeefCooked, i % 3, 290) : Serve(kind.Layer, i % 3))];
        Passing(new Image(Game, Pictures.Spotlight, 190, 0, 2300, Layers.Backdrop) { LetsPressesThrough = true });
        drum = new(this, Loops.DrumRoll);
        ComeLater([.. plates, .. layers]);
        Stand(pipkin: -590);
        await Fetch(0, -352);
        await burger.Begin(Mains.BunBottom);
        Alongside(Enter(plates));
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
                using (Game.Hat.Listen()) await layer.DroppedOn(burger).Saying(kind.Name).Quietly();
            if (i + 1 < layers.Length) Alongside(layers[i + 1].Enter());
            await sauces.End();
            Play(Effects.Cymbal);
            await (kind == Filling.Patty ? burger.LayAs(kind.Layer, layer, kind.Thick) : burger.Lay(layer, kind.Thick));
        }
        Leave(plates);
        await Game.Levitation.End();
        await Next(burger, withCamera: true);
    }

    Item Serve(Picture look, int place, float width = 320)
    {
        var layer = new Item(this, look, 0, 0, width) { HasShadow = false };
        if (place == OnHat) (layer.Position, layer.Scale) = (Game.Hat.WayIn + new Vector2(0, 0.3f * layer.Height), new(0.75f));
        else layer.Position = new(place == 0 ? -Aside : Aside, Low - 36 + layer.Height / 2);
        return layer;
    }

    protected override void Advance(float seconds) => drum?.IsOn = Scene.Loop.Pointer.Held is Item { Parent: Building };
}
