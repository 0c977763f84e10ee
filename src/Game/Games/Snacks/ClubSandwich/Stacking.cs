namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A sauce, seven layers and a slice fresh from the oven. The higher the sandwich, the longer the climb.</summary>
sealed class Stacking : Panel
{
    const float Wide = 400;
    static readonly (Picture Look, float Thick, Sound Name)[] layers =
    [
        (Mains.LayerLettuce, 0.09f, Voices.Lettuce), (Mains.LayerTomato, 0.1f, Voices.Tomato), (Mains.LayerOnion, 0.07f, Voices.Onion),
        (Mains.LayerCucumber, 0.08f, Voices.Cucumber), (Mains.LayerPepper, 0.08f, Voices.Chili), (Mains.LayerCheese, 0.07f, Voices.Cheese),
        (Mains.LayerLettuce, 0.09f, Voices.Lettuce),
    ];
    readonly Stack Sandwich;
    readonly Climber Climber;
    readonly Tray Sauces;
    readonly Item[] Layers;
    readonly Oven Oven;
    readonly Item SlicePlate, Brush;
    readonly Food Slice;
    readonly Image Oil;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        Sandwich = new(Dish, 0, 20, Wide);
        Climber = new(Sandwich, game.Guest);
        Sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        Layers = [.. layers.Select((layer, i) => new Item(this, layer.Look, i % 2 == 0 ? -640 : 640, -260, Wide))];
        Oven = new(this, -560, -60);
        SlicePlate = new(this, Vessels.PlateWhite, 620, -340, 500);
        Slice = new(SlicePlate, Mains.LayerBread, 0, 50, 360) { Looks = [Mains.LayerToast] };
        Oil = new(Slice, Pantry.OilPuddle, 0, 30, 300, order: 2) { Opacity = 0, LetsPressesThrough = true };
        Brush = new(this, Vessels.PastryBrush, 400, -150, 130, order: 6);
        Wait([.. Layers, Oven, SlicePlate, Brush]);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -330));
        await Fetch(0, -390);
        await Sandwich.Lay(new(Sandwich, Mains.LayerToast, 0, 300, Wide) { IsOnTop = true }, 0.12f);
        await Pour(await Sauces.Choose(Voices.Sauce));
        Alongside(Climber.SetOut());
        foreach (var (item, layer) in Layers.Zip(layers))
        {
            await item.Enter();
            await item.DroppedOn(Sandwich).Saying(layer.Name).Quietly();
            Climber.Hit();
            await Sandwich.Lay(item, layer.Thick);
        }
        await Toast();
        await Slice.DroppedOn(Sandwich).Saying(Voices.Bread);
        Alongside(SlicePlate.Leave());
        Climber.Hit();
        await Sandwich.Lay(Slice, 0.12f);
        await Climber.PlantFlag();
        await Next(withCamera: true);
    }

    async Task Pour(TrayChoice choice)
    {
        var sauce = Sauce.Savoury[choice.Index];
        var layer = new Image(Sandwich, Mains.LayerSauce.Recoloured(Palette.Red, sauce.Colour), 0, Sandwich.High, Wide) { IsVisible = false };
        await choice.PourOnto(layer, sauce.Liquid);
        await Sandwich.Lay(layer, 0.02f);
    }

    /// <summary>The upper slice is oiled and baked.</summary>
    async Task Toast()
    {
        await Enter(SlicePlate, Brush);
        await Brush.RubbedOn(Slice, 1500, filling: part => Oil.Opacity = part).Saying(Voices.BrushIt);
        await Brush.Leave();
        Alongside(Game.Pipkin.SlideTo(x: 330));
        await Oven.Enter();
        await Oven.Bakes(SlicePlate, 5, Slice);
        Oil.IsVisible = false;
        await Oven.Leave();
    }
}
