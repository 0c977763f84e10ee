namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A sauce, eight layers and a slice fresh from the oven. The higher the sandwich, the longer the climb.</summary>
sealed class Stacking : Panel
{
    static readonly Filling[] layers =
        [Filling.Lettuce, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.Slice];
    readonly Stack Sandwich;
    readonly Climber Climber;
    readonly Tray Sauces;
    readonly Oven Oven;
    readonly Item SlicePlate, Brush;
    readonly Item[] Plates;                          // the layers come to one and the other by turns
    readonly Food Slice;
    readonly Image Oil;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        Sandwich = new(Dish, 0, 20, 400);
        Climber = new(Sandwich, game.Guest);
        Sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        Oven = new(this, -560, -60) { Colour = Palette.Sky };
        SlicePlate = new(this, Vessels.PlateWhite, 620, -340, 500);
        Slice = new(SlicePlate, Mains.LayerBread, 0, 50, 360) { Looks = [Mains.LayerToast] };
        Oil = new(Slice, Mains.LayerSauce.Recoloured(Palette.Red, Palette.Butter), 0, 14, 350, order: 2) { Opacity = 0, LetsPressesThrough = true };
        Brush = new(this, Vessels.PastryBrush, 400, -150, 130, order: 6) { Lies = Item.Lying };
        Plates = [new(this, Vessels.PlateWhite, -640, -320, 400), new(this, Vessels.PlateWhite, 640, -320, 400)];
        ComeLater([Oven, SlicePlate, Brush, .. Plates]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        await Fetch(0, -340);
        await Sandwich.Begin(Mains.LayerToast, 0.12f);
        var sauces = await Sauces.TryOn(bottle => Sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Alongside(Climber.SetOut());
        Alongside(Enter(Plates));
        foreach (var (i, layer) in layers.Index())
        {
            var food = layer.ServeOn(Plates[i % 2]);
            await food.Enter();
            await food.DroppedOn(Sandwich).Saying(layer.Name).Quietly();
            await sauces.End();
            Climber.Hit();
            await Sandwich.LayAs(layer.Layer, food, layer.Thick);
        }
        Leave(Plates);
        await Next();
        Game.App.ShowInterstitial();
        await Toast();
        await Slice.DroppedOn(Sandwich).Saying(Voices.Bread);
        SlicePlate.Leave();
        Climber.Hit();
        await Sandwich.Lay(Slice, 0.12f);
        await Climber.PlantFlag();
        await Next(withCamera: true);
    }

    /// <summary>The upper slice is oiled and baked.</summary>
    async Task Toast()
    {
        await Enter(SlicePlate, Brush);
        await Brush.RubbedOn(SlicePlate, 1000, filling: part => Oil.Opacity = part).Saying(Voices.BrushIt);
        Brush.Leave();
        Stand(pipkin: 480);
        await Oven.Enter();
        await Oven.Bakes(SlicePlate, ByHand.OpenedAgain, Slice);
        Oven.Leave();
    }
}
