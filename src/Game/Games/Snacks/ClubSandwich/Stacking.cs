namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// A sauce, eight layers and a slice fresh from the oven. Over the summit hangs the next layer on rubber: pulled down and let
/// go, it is off into the sky. And then it comes back.
/// </summary>
sealed class Stacking : Panel<ClubSandwichGame>
{
    static readonly Filling[] layers =
        [Filling.Lettuce, Filling.Tomato, Filling.Onion, Filling.Cucumber, Filling.Chili, Filling.Cheese, Filling.Lettuce, Filling.Slice];
    const float Above = 400, Lower = 220;            // where the next one hangs, and the first, as long as there are sauces above it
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
        var hanging = Hang(0);
        foreach (var (i, layer) in layers.Index())
        {
            var (food, rope) = hanging;
            await food.Flung(new(0, -170)).Saying(layer.Name).Quietly(i > 1);
            Alongside(rope.LetGo());
            if (i + 1 < layers.Length) hanging = Hang(i + 1);
            Play(Effects.Boing, speed: 0.9f + 0.05f * i);
            await food.MoveTo(sandwich.Place.X, 750, 0.15f);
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

    /// <summary>The next one swings in, now from the left, now from the right.</summary>
    (Item Food, Rope Rope) Hang(int i)
    {
        var food = new Item(this, layers[i].Layer, sandwich.Place.X + (i % 2 == 0 ? -900 : 900), 600, 330, order: 8) { HasShadow = false };
        var rope = new Rope(this, Palette.Red, 16);
        rope.Hold(food);
        _ = new Around(food, 0, new(260, 190), order: -1);
        food.MoveTo(sandwich.Place.X, i == 0 ? Lower : Above, 0.4f, ease: Ease.Back);
        return (food, rope);
    }

    /// <summary>The upper slice comes down, is oiled, baked behind a door that has to be dug out, and brought back.</summary>
    async Task<Food> Toast()
    {
        var oven = new Oven(this, 630, -60, Masonry.Housed(Pictures.ChaletOven, Palette.Berry));
        var snow = new Image(oven, Pictures.Snow, 0, -40, 560, order: 5) { IsVisible = false, LetsPressesThrough = true };
        oven.Meanwhile = SnowIn;
        oven.Door.Latch = leaves => leaves.RubbedOn(oven, 900, part => snow.Fill = 1 - part, oven.Heard(Effects.Shuffle)).ShownAtOnce();
        var slicePlate = new Item(this, Vessels.PlateWhite, -700, -340, 480);
        var brush = new Brush(this, -550, -150);
        ComeLater(oven, slicePlate, brush);
        Dish.SlideTo(x: -110);
        await slicePlate.Enter();
        var bread = sandwich.Layers[^1];
        var slice = new Food(sandwich, Mains.LayerBread, 0, bread.Position.Y, sandwich.Width) { Looks = [Mains.LayerToast] };
        var oil = new Image(slice, Pantry.OilPuddle, 0, 26, 330, order: 2) { Scale = new(1, 0.18f), Opacity = 0, LetsPressesThrough = true };
        bread.IsVisible = false;
        Alongside(slice.JumpOnto(slicePlate, 0, 50, height: 120));
        await brush.Paint(slice, 1000, part => oil.Opacity = part);
        await oven.Enter();
        Alongside(climber.LiftOff(oven));
        await oven.Bakes(slicePlate, ByHand.OpenedAgain, slice);
        oven.Leave();
        sandwich.Opening = new(0, sandwich.High);
        await slice.DroppedOn(sandwich).Saying(Voices.Bread);
        slicePlate.Leave();
        Dish.SlideTo(x: 0);
        return slice;

        // It gets warm up there, and the roof lets go of its snow.
        async Task SnowIn()
        {
            await After(1.2f);
            (snow.IsVisible, snow.FillFrom) = (true, FillFrom.Bottom);
            await snow.DropIn();
            Play(Effects.FlourPuff);
        }
    }
}
