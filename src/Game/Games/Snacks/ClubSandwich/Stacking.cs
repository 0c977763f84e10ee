namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A sauce, eight layers and a slice fresh from the oven. Over the summit hangs the next layer: a touch, and it falls.</summary>
sealed class Stacking : Panel
{
    static readonly Filling[] layers =
        [Filling.Lettuce, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.Slice];
    const float OverHead = 470;
    readonly Stack sandwich;
    readonly Climber climber;
    readonly Tray sauces;
    readonly Oven oven;
    readonly Item slicePlate, brush;
    readonly Food slice;
    readonly Image oil;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        sandwich = new(Dish, 0, 20, 400);
        climber = new(sandwich, game.Guest);
        sauces = new(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)]);
        oven = new(this, 600, -60) { Colour = Palette.Sky };
        slicePlate = new(this, Vessels.PlateWhite, -620, -340, 500);
        slice = new(slicePlate, Mains.LayerBread, 0, 50, 360) { Looks = [Mains.LayerToast] };
        oil = new(slice, Pantry.OilPuddle, 0, 26, 330, order: 2) { Scale = new(1, 0.18f), Opacity = 0, LetsPressesThrough = true };
        brush = new(this, Vessels.PastryBrush, -400, -150, 130, order: 6) { Lies = Item.Lying };
        ComeLater(oven, slicePlate, brush);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        await Fetch(0, -340);
        await sandwich.Begin(Mains.LayerToast, 0.12f);
        var sauces = await this.sauces.TryOn(bottle => sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Alongside(climber.SetOut());
        foreach (var (i, layer) in layers.Index())
        {
            var food = await Drop(layer, side: i % 2 == 0 ? -1 : 1);
            await sauces.End();
            climber.Hit();
            await sandwich.LayAs(layer.Layer, food, layer.Thick);
        }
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

    /// <summary>It swings in on its rope, now from the left, now from the right.</summary>
    async Task<Item> Drop(Filling layer, int side)
    {
        var food = new Item(this, layer.Layer, sandwich.Place.X + 900 * side, 600, 330, order: 8) { HasShadow = false };
        var rope = new Rope(this, Palette.Red);
        rope.Hold(food);
        await food.MoveTo(sandwich.Place.X, MathF.Min(400, sandwich.Place.Y + sandwich.High + OverHead), 0.4f, ease: Ease.Back);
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
        await oven.Enter();
        Alongside(climber.LiftOff(oven));
        await oven.Bakes(slicePlate, ByHand.OpenedAgain, slice);
        oven.Leave();
    }
}
