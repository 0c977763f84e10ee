namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// A sauce, eight layers and a slice fresh from the oven. The higher the sandwich, the longer the climb, and every third layer hangs over the summit: a touch,
/// and it falls.
/// </summary>
sealed class Stacking : Panel
{
    static readonly Filling[] layers =
        [Filling.Lettuce, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.Slice];
    readonly Stack sandwich;
    readonly Climber climber;
    readonly Tray sauces;
    readonly Oven oven;
    readonly Item slicePlate, brush;
    readonly Item[] plates;                          // the layers come to one, onto a rope, and to the other by turns
    readonly Food slice;
    readonly Image oil;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        sandwich = new(Dish, 0, 20, 400);
        climber = new(sandwich, game.Guest);
        sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        oven = new(this, -600, -60) { Colour = Palette.Sky };
        slicePlate = new(this, Vessels.PlateWhite, 620, -340, 500);
        slice = new(slicePlate, Mains.LayerBread, 0, 50, 360) { Looks = [Mains.LayerToast] };
        oil = new(slice, Mains.LayerSauce.Recoloured(Palette.Red, Palette.Butter), 0, 14, 350, order: 2) { Opacity = 0, LetsPressesThrough = true };
        brush = new(this, Vessels.PastryBrush, 400, -150, 130, order: 6) { Lies = Item.Lying };
        plates = [new(this, Vessels.PlateWhite, -640, -320, 400), new(this, Vessels.PlateWhite, 640, -320, 400)];
        ComeLater([oven, slicePlate, brush, .. plates]);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        await Fetch(0, -340);
        await sandwich.Begin(Mains.LayerToast, 0.12f);
        var sauces = await this.sauces.TryOn(bottle => sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Alongside(climber.SetOut());
        Alongside(Enter(plates));
        foreach (var (i, layer) in layers.Index())
        {
            var food = i % 3 == 1 ? await Drop(layer) : await Bring(layer, i % 3 == 0 ? plates[0] : plates[1]);
            await sauces.End();
            climber.Hit();
            await sandwich.LayAs(layer.Layer, food, layer.Thick);
        }
        Leave(plates);
        await Next();
        Game.App.ShowInterstitial();
        await Toast();
        await slice.DroppedOn(sandwich).Saying(Voices.Bread);
        slicePlate.Leave();
        climber.Hit();
        await sandwich.Lay(slice, 0.12f);
        await climber.PlantFlag();
        await Next(withCamera: true);
    }

    async Task<Item> Bring(Filling layer, Item plate)
    {
        var food = layer.ServeOn(plate);
        await food.Enter();
        await food.DroppedOn(sandwich).Saying(layer.Name).Quietly();
        return food;
    }

    async Task<Item> Drop(Filling layer)
    {
        var food = new Item(this, layer.Layer, sandwich.Place.X, 900, 330, order: 8) { HasShadow = false };
        var rope = new Rope(this, Palette.Red);
        rope.Hold(food);
        await food.MoveTo(food.Position.X, 400, 0.4f, ease: Ease.Back);
        await food.Pressed().Saying(layer.Name).Quietly();
        Alongside(rope.LetGo());
        return food;
    }

    /// <summary>The upper slice is oiled and baked.</summary>
    async Task Toast()
    {
        await Enter(slicePlate, brush);
        await brush.RubbedOn(slicePlate, 1000, filling: part => oil.Opacity = part).Saying(Voices.BrushIt);
        brush.Leave();
        Stand(pipkin: 480);
        await oven.Enter();
        await oven.Bakes(slicePlate, ByHand.OpenedAgain, slice);
        oven.Leave();
    }
}
