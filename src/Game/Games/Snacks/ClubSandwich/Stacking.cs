namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A sauce, eight layers and a slice fresh from the oven. Over the summit hangs the next layer: a touch, and it falls.</summary>
sealed class Stacking : Panel<ClubSandwichGame>
{
    static readonly Filling[] layers =
        [Filling.Lettuce, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.Slice];
    const float Above = 400;                         // always at the same place, whoever stands below
    readonly Stack sandwich;
    readonly Climber climber;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        sandwich = new(Dish, 0, 20, 460);
        climber = new(sandwich, game.Guest);
    }

    protected override async Task Steps()
    {
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        Game.Alps.IsVisible = true;
        Stand(pipkin: -560);
        await Fetch(0, -340);
        await sandwich.Begin(Mains.LayerToast, 0.12f);
        var sauces = await sauceTray.TryOn(bottle => sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Alongside(climber.SetOut());
        foreach (var (i, layer) in layers.Index())
        {
            var food = await Drop(layer, side: i % 2 == 0 ? -1 : 1);
            await sauces.End();
            climber.Hit();
            Game.Alps.Sink();
            await (layer == Filling.Slice ? sandwich.TryOn(Lay) : Lay());      // this one may come off again

            Task Lay() => sandwich.LayAs(layer.Layer, food, layer.Thick);
        }
        await Next();
        Game.App.ShowInterstitial();
        var slice = await Toast();
        climber.Hit();
        await sandwich.TryOn(() => sandwich.Lay(slice, 0.12f));
        await climber.PlantFlag();
        await Next(withCamera: true);
    }

    /// <summary>It swings in on its rope, now from the left, now from the right.</summary>
    async Task<Item> Drop(Filling layer, int side)
    {
        var food = new Item(this, layer.Layer, sandwich.Place.X + 900 * side, 600, 330, order: 8) { HasShadow = false };
        var rope = new Rope(this, Palette.Red);
        rope.Hold(food);
        _ = new Around(food, 0, new(260, 190), order: -1);
        await food.MoveTo(sandwich.Place.X, Above, 0.4f, ease: Ease.Back);
        await food.Pressed().Saying(layer.Name).Quietly();
        Alongside(rope.LetGo());
        return food;
    }

    /// <summary>The upper slice comes down, is oiled, baked, and brought back.</summary>
    async Task<Food> Toast()
    {
        var oven = new Oven(this, 600, -60) { Colour = Palette.Sky };
        var slicePlate = new Item(this, Vessels.PlateWhite, -620, -340, 500);
        var brush = new Brush(this, -400, -150);
        ComeLater(oven, slicePlate, brush);
        await slicePlate.Enter();
        var bread = sandwich.Layers[^1];
        var slice = new Food(sandwich, Mains.LayerBread, 0, bread.Position.Y, sandwich.Width) { Looks = [Mains.LayerToast] };
        var oil = new Image(slice, Pantry.OilPuddle, 0, 26, 330, order: 2) { Scale = new(1, 0.18f), Opacity = 0, LetsPressesThrough = true };
        bread.IsVisible = false;
        Alongside(slice.JumpOnto(slicePlate, 0, 50, height: 120));
        await brush.Paint(slicePlate, 1000, part => oil.Opacity = part);
        await oven.Enter();
        Alongside(climber.LiftOff(oven));
        await oven.Bakes(slicePlate, ByHand.OpenedAgain, slice);
        oven.Leave();
        sandwich.Opening = new(0, sandwich.High);
        await slice.DroppedOn(sandwich).Saying(Voices.Bread);
        slicePlate.Leave();
        return slice;
    }
}
