namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// A sauce, eight layers and a slice fresh from the fire. The snowman wears all that: he gives away his hat, his medal and his earmuffs, until he stands there as he was built.
/// </summary>
sealed class Stacking : Panel<ClubSandwichGame>
{
    const float Aside = -110;
    readonly Stack sandwich;
    readonly Climber climber;

    public Stacking(ClubSandwichGame game) : base(game)
    {
        sandwich = new(Dish, 0, 20, 460);
        climber = new(sandwich, game.Guest);
    }

    protected override async Task Steps()
    {
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Interface.Snowflake, 220, Sauce.Savoury.Length, y: 0, size: 145, open: new(0, 400)) with { Noise = Effects.Chime, Sway = 1.5f });
        var snowman = new Snowman(this, 530, -185);
        List<Snowman.Worn> worn = [.. Garment.All.Select(snowman.Wear)];
        ComeLater(snowman);
        Stand(pipkin: -610, guest: 560);                        // not behind the sauces
        await Fetch(Aside, -340, scale: 1.4f);
        await sandwich.Begin(Mains.LayerToast, 0.12f);
        Alongside(sandwich.Lay(new(sandwich, Mains.LayerHam, 0, 300, sandwich.Width) { IsOnTop = true }, 0.09f));
        var sauces = await sauceTray.TryOn(bottle => sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Dish.ScaleTo(1, 0.4f, ease: Ease.InOut);     // now there has to be room for a mountain
        Stand(guest: 210);
        await snowman.Enter();
        while (worn.Count > 0)
        {
            var loose = worn.Take(Math.Max(1, worn.Count - 1)).ToArray();      // his hat comes last
            var food = await OneOf(loose, goodMove: loose[0]).DroppedOn(sandwich).Saying(loose[0].Filling.Name).Quietly(worn.Count < Garment.All.Length);
            var layer = food.Filling;
            worn.Remove(food);
            await sauces.End();
            snowman.Squash(0.05f);
            if (worn.Count == Garment.All.Length - 1) Alongside(climber.SetOut());
            else climber.Hit();
            Game.Alps.Sink();
            await (layer == Filling.Slice ? sandwich.TryOn(Lay) : Lay());      // this one may come off again

            Task Lay() => sandwich.LayAs(layer.Layer, food, layer.Thick);
        }
        snowman.Leave();
        await Next();
        Game.App.ShowInterstitial();
        var slice = await Toast();
        climber.Hit();
        await sandwich.TryOn(() => sandwich.Lay(slice, 0.12f));
        await climber.PlantFlag();
        await Next(withCamera: true);
    }

    /// <summary>The upper slice comes down, is oiled, roasted over a camp fire, dug out, and brought back.</summary>
    async Task<Food> Toast()
    {
        var fire = new CampFire(this, -600, -290);
        var slicePlate = new Item(this, Vessels.PlateWhite, 620, -340, 480);
        var brush = new Brush(this, 480, -150);
        ComeLater(fire, slicePlate, brush);
        Stand(pipkin: 620);                          // where he stood, there is going to be a fire
        Dish.SlideTo(x: 60);
        await slicePlate.Enter();
        var bread = sandwich.Layers[^1];
        var slice = new Food(sandwich, Mains.LayerBread, 0, bread.Position.Y, sandwich.Width) { Looks = [Mains.LayerToast] };
        var oil = new Image(slice, Pantry.OilPuddle, 0, 26, 330, order: 2) { Scale = new(1, 0.18f), Opacity = 0, LetsPressesThrough = true };
        bread.IsVisible = false;
        Alongside(Game.Pipkin.Says(Mains.LayerToast, Voices.BakeIt));        // up there it is too cold for bread
        new Particles(slice, Sprays.Falling(Interface.Snowflake) with { Area = new(200, 10) }, 0, 60, order: 3).Burst(16);
        await slice.Shake(12, 0.5f);
        Alongside(slice.JumpOnto(slicePlate, 0, 50, height: 120));
        await brush.Paint(slice, 1000, part => oil.Opacity = part);
        await fire.Enter();
        Alongside(climber.LiftOff(fire));
        await slice.DroppedOn(fire).Saying(Voices.BakeIt);
        await fire.Roast(slice);
        await fire.DugOut();
        sandwich.Opening = new(0, sandwich.High);
        await slice.DroppedOn(sandwich).Saying(Voices.Bread);
        fire.Leave();
        slicePlate.Leave();
        Dish.SlideTo(x: 0);
        return slice;
    }
}
