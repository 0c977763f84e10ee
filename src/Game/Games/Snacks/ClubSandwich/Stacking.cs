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
        ComeLater(Oven, SlicePlate, Brush);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -560);
        await Fetch(0, -340);
        await Sandwich.Begin(Mains.LayerToast, 0.12f);
        var sauces = await Sauces.TryOn(bottle => Sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Alongside(Climber.SetOut());
        foreach (var (i, layer) in layers.Index())
        {
            var item = new Item(this, layer.Layer, i % 2 == 0 ? -640 : 640, -260, Sandwich.Width) { IsVisible = false };
            await item.Enter();
            await item.DroppedOn(Sandwich).Saying(layer.Name).Quietly();
            await sauces.End();
            Climber.Hit();
            await Sandwich.Lay(item, layer.Thick);
        }
        await Next();
        Game.App.ShowInterstitial();
        await Toast();
        await Slice.DroppedOn(Sandwich).Saying(Voices.Bread);
        Alongside(SlicePlate.Leave());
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
        await Brush.Leave();
        Stand(pipkin: 480);
        await Oven.Enter();
        await Oven.Bakes(SlicePlate, ByHand.OpenedAgain, Slice);
        Alongside(Oven.Leave());
    }
}
