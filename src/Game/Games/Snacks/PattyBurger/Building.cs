namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A sauce, eight layers and the top of the bun. A drum rolls as long as one is carried, and the cymbal crashes when it lands.</summary>
sealed class Building : Panel<PattyBurgerGame>
{
    const float Wide = 380, Aside = 640, Low = -300;
    static readonly Filling[] kinds =
    [
        Filling.Lettuce, Filling.Patty, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.BunTop,
    ];
    readonly Stack burger;
    readonly Tray sauces;
    readonly Noise drum;
    readonly Item[] plates;                          // the layers come to one and the other by turns
    readonly (Item Layer, Filling Kind)[] layers;

    public Building(PattyBurgerGame game) : base(game)
    {
        burger = new(Dish, 0, 20, Wide);
        sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Pictures.PuppetCross, 195, Sauce.Savoury.Length, y: -85, size: 135, new(0, 385)) with { Sway = 1 });
        drum = new(this, Loops.DrumRoll);
        plates = [new(this, Vessels.PlateYellow, -Aside, Low, 480, order: -2) { IsLoose = false }, new(this, Vessels.PlateYellow, Aside, Low, 480, order: -2) { IsLoose = false }];
        layers = [.. kinds.Select((kind, i) => (new Item(this, kind.Layer, i % 2 == 0 ? -Aside : Aside, 0, Wide) { HasShadow = false }, kind))];
        foreach (var (layer, _) in layers) layer.Position += new Vector2(0, Low - 36 + layer.Height / 2);
        ComeLater([.. plates, .. layers.Select(static part => part.Layer)]);
    }

    protected override async Task Steps()
    {
        Game.Hat.Listen();
        Stand(pipkin: -590);
        await Fetch(0, -352);
        await burger.Begin(Mains.BunBottom);
        Alongside(Enter(plates));
        var sauces = await this.sauces.TryOn(bottle => burger.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        await layers[0].Layer.Enter();
        foreach (var (i, (layer, kind)) in layers.Index())
        {
            await layer.DroppedOn(burger).Saying(kind.Name).Quietly();
            if (i + 1 < layers.Length) Alongside(layers[i + 1].Layer.Enter());
            await sauces.End();
            Play(Effects.Cymbal);
            await burger.Lay(layer, kind.Thick);
            if (kind == Filling.Tomato || kind == Filling.Cheese) Alongside(Game.Hat.PopUp());
        }
        Leave(plates);
        await Game.Hat.Release();
        await Next(withCamera: true);
    }

    protected override void Advance(float seconds) => drum.IsOn = Scene.Loop.Pointer.Hand is Item { Parent: Building };
}
