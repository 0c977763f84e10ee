namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A sauce, eight layers and the top of the bun. A drum rolls as long as one is carried, and the cymbal crashes when it lands.</summary>
sealed class Building : Panel
{
    const float Wide = 380;
    readonly PattyBurgerGame game;
    readonly Stack Burger;
    readonly Tray Sauces;
    readonly Noise Drum;
    readonly (Item Layer, float Thick, Sound Words)[] Layers;

    public Building(PattyBurgerGame game) : base(game)
    {
        this.game = game;
        Burger = new(Dish, 0, 20, Wide);
        Sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        Drum = new(this, Loops.DrumRoll);
        Layers =
        [
            Lay(Mains.LayerLettuce, -1, 0.09f, Voices.Lettuce), Lay(Mains.LayerPatty, 1, 0.13f, Voices.Meat),
            Lay(Mains.LayerTomato, -1, 0.1f, Voices.Tomato), Lay(Mains.LayerOnion, 1, 0.07f, Voices.Onion),
            Lay(Mains.LayerCucumber, -1, 0.08f, Voices.Cucumber), Lay(Mains.LayerPepper, 1, 0.08f, Voices.Chili),
            Lay(Mains.LayerCheese, -1, 0.07f, Voices.Cheese), Lay(Mains.LayerLettuce, 1, 0.09f, Voices.Lettuce),
            Lay(Mains.BunTop, -1, 0.3f, Voices.Bun),
        ];
        foreach (var (layer, _, _) in Layers) Wait(layer);
    }

    (Item, float, Sound) Lay(Picture picture, int side, float thick, Sound words) => (new(this, picture, side * 640, -260, Wide), thick, words);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -330));
        await Fetch(0, -380);
        await Burger.Lay(new(Burger, Mains.BunBottom, 0, 300, Wide) { IsOnTop = true }, 0.2f);
        var choice = await Sauces.Choose(Voices.Sauce);
        await Pour(choice);
        foreach (var (layer, thick, words) in Layers)
        {
            await layer.Enter();
            await layer.DroppedOn(Burger).Saying(words).Quietly();
            Game.Play(Effects.Cymbal);
            await Burger.Lay(layer, thick);
        }
        await game.Hat.Release();
        await Next(withCamera: true);
    }

    async Task Pour(TrayChoice choice)
    {
        var sauce = Sauce.Savoury[choice.Index];
        var layer = new Image(Burger, Mains.LayerSauce.Recoloured(Palette.Red, sauce.Colour), 0, Burger.High, Wide) { IsVisible = false };
        await choice.PourOnto(layer, sauce.Liquid);
        await Burger.Lay(layer, 0.02f);
    }

    protected override void Advance(float seconds) => Drum.IsOn = Scene.Loop.Pointer.Hand is Item { Parent: Building };
}
