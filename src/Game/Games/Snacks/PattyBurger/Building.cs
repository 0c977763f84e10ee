namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A sauce, eight layers and the top of the bun. A drum rolls as long as one is carried, and the cymbal crashes when it lands.</summary>
sealed class Building : Panel<PattyBurgerGame>
{
    const float Wide = 380, Aside = 640, Low = -300;
    static readonly Filling[] kinds =
    [
        Filling.Lettuce, Filling.Patty, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.BunTop,
    ];
    readonly Stack Burger;
    readonly Tray Sauces;
    readonly Noise Drum;
    readonly Item[] Plates;                          // the layers come to one and the other by turns
    readonly (Item Layer, Filling Kind)[] Layers;

    public Building(PattyBurgerGame game) : base(game)
    {
        Burger = new(Dish, 0, 20, Wide);
        Sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Pictures.PuppetCross, 195, Sauce.Savoury.Length, y: -85, size: 135, new(0, 385)) with { Sway = 1 });
        Drum = new(this, Loops.DrumRoll);
        Plates = [new(this, Vessels.PlateYellow, -Aside, Low, 480, order: -2) { IsLoose = false }, new(this, Vessels.PlateYellow, Aside, Low, 480, order: -2) { IsLoose = false }];
        Layers = [.. kinds.Select((kind, i) => (new Item(this, kind.Layer, i % 2 == 0 ? -Aside : Aside, 0, Wide) { HasShadow = false }, kind))];
        foreach (var (layer, _) in Layers) layer.Position += new Vector2(0, Low - 36 + layer.Height / 2);
        ComeLater([.. Plates, .. Layers.Select(static part => part.Layer)]);
    }

    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: -590);
        await Fetch(0, -352);
        await Burger.Begin(Mains.BunBottom);
        Alongside(Enter(Plates));
        var sauces = await Sauces.TryOn(bottle => Burger.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        await Layers[0].Layer.Enter();
        foreach (var (i, (layer, kind)) in Layers.Index())
        {
            await layer.DroppedOn(Burger).Saying(kind.Name).Quietly();
            if (i + 1 < Layers.Length) Alongside(Layers[i + 1].Layer.Enter());
            await sauces.End();
            Game.Play(Effects.Cymbal);
            await Burger.Lay(layer, kind.Thick);
            if (kind == Filling.Tomato || kind == Filling.Cheese) Alongside(Game.Hat.PopUp());
        }
        Leave(Plates);
        await Game.Hat.Release();
        await Next(withCamera: true);
    }

    protected override void Advance(float seconds) => Drum.IsOn = Scene.Loop.Pointer.Hand is Item { Parent: Building };
}
