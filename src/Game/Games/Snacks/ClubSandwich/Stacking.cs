namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>
/// A sauce, eight layers and a slice fresh from the fire. The snowman wears all that. So the child pushes the sledge into him, and each time something of his flies up and
/// lands on the sandwich, until he flies himself.
/// </summary>
sealed class Stacking : Panel<ClubSandwichGame>
{
    const float Aside = -110, Start = -220, Crash = 120, Ice = -340;            // where the sledge stands, where it hits somebody, and on what it slides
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
            TrayLook.Held(Pictures.ChairLift, 200, Sauce.Savoury.Length, y: -15, size: 160, open: new(0, 392)) with
            { Shut = new(-1500, 480), Gone = new(1500, 230), Noise = Effects.OvenDing, Sway = 1.5f });
        _ = new Image(this, Pictures.Drift, 0, -165, 2900, order: -5) { LetsPressesThrough = true };      // on which friends lay their paws
        var snowman = new Snowman(this, 640, -185);
        var near = new Around(this, 0, new(500, 90), order: -1) { Position = snowman.Position - new Vector2(0, 155), IsFixed = true };      // what comes so near hits him
        snowman.PutOnSkis();
        Snowman.Worn[] worn = [.. Garment.All.Select(snowman.Wear)];
        ComeLater(snowman);
        Stand(pipkin: -610, guest: 560);                        // not behind the sauces
        await Fetch(Aside, Ice, scale: 1.4f);
        await sandwich.Begin(Mains.LayerToast, 0.12f);
        Alongside(sandwich.Lay(new(sandwich, Mains.LayerHam, 0, 300, sandwich.Width) { IsOnTop = true }, 0.09f));
        var sauces = await sauceTray.TryOn(bottle => sandwich.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        Dish.ScaleTo(1, 0.4f, ease: Ease.InOut);     // now there has to be room for a mountain
        Dish.SlideTo(x: Start, 0.4f);
        Alongside(climber.SetOut());                 // there is no other place for him, between sauces and snowman
        await snowman.Enter();
        var before = Task.CompletedTask;
        foreach (var (bumps, food) in worn.Index())
        {
            await Dish.DroppedOn(near).OrPressed(snowman).Saying(food.Filling.Name).Quietly(bumps > 0);
            await sauces.End();
            await Bump(snowman, bumps);
            await before;
            climber.Hit();
            Game.Alps.Sink();
            if (food.Filling == Filling.Cheese) worn[^1].MoveTo(0, -50, 0.3f, ease: Ease.Bounce);      // one hat is left
            before = food.Filling == Filling.Slice ? sandwich.TryOn(Lay) : Lay();      // this one may come off again

            Task Lay() => sandwich.LayAs(food.Filling.Layer, food, food.Filling.Thick);
        }
        await before;
        await Next();
        Game.App.ShowInterstitial();
        var slice = await Toast();
        climber.Hit();
        await sandwich.TryOn(() => sandwich.Lay(slice, 0.12f));
        await climber.PlantFlag();
        await Next(withCamera: true);
    }

    /// <summary>Into him it crashes, and back it slides for the next time. He takes it harder and harder.</summary>
    async Task Bump(Snowman snowman, int bumps)
    {
        await Dish.SlideTo(x: Crash, 0.12f, ease: Ease.In);          // who only touches it has done so, too
        Play(Effects.KnockOnce, speed: 0.8f);
        Play(Effects.Boing, speed: 0.8f + 0.08f * bumps);
        Game.Celebration.Burst(new(Crash + 300, -250), 8 + 2 * bumps);
        Dish.Wobble(5);
        Dish.SlideTo(x: Start, 0.4f);
        if (bumps == Garment.All.Length - 1) Alongside(snowman.FlyOff());
        else snowman.Reel(bumps);
    }

    /// <summary>The sledge stays on the ice, wherever the finger goes, and stops where somebody stands in its way.</summary>
    protected override void Advance(float seconds)
    {
        if (Game.Loop.Pointer.Held == Dish) (Dish.Position, Dish.IsOnTop) = (new(Math.Clamp(Dish.Position.X, Start - 60, Crash), Ice), false);
    }

    /// <summary>The upper slice comes down, is oiled, roasted over a camp fire, dug out, and brought back.</summary>
    async Task<Food> Toast()
    {
        var fire = new CampFire(this, -560, -275) { Scale = new(1.25f) };
        var slicePlate = new Item(this, Vessels.PlateWhite, 610, -340, 620);
        var brush = new Brush(this, 480, -150);
        ComeLater(fire, slicePlate, brush);
        Stand(pipkin: 620);                          // where he stood, there is going to be a fire
        Dish.ScaleTo(0.88f);
        Dish.SlideTo(x: 70);
        await slicePlate.Enter();
        var bread = sandwich.Layers[^1];
        var slice = new Food(sandwich, Mains.LayerBread, 0, bread.Position.Y, sandwich.Width) { Looks = [Mains.LayerToast] };
        var oil = new Image(slice, Pantry.OilPuddle, 0, 22, 330, order: 2) { Scale = new(1, 0.5f), Opacity = 0, LetsPressesThrough = true };
        var ice = new Image(slice, Pictures.Ice, width: sandwich.Width, order: 3) { LetsPressesThrough = true };
        bread.IsVisible = false;
        Alongside(Game.Pipkin.Says(Mains.LayerToast, Voices.BakeIt));        // up there it is too cold for bread: it is frozen
        new Particles(slice, Sprays.Falling(Interface.Snowflake) with { Area = new(200, 10) }, 0, 60, order: 3).Burst(16);
        await slice.Shake(12, 0.5f);
        (slice.Picture, slice.Looks, ice.Picture) = (Pictures.Slice, [Pictures.SliceToasted], Pictures.Frost);      // tipped towards the child
        Alongside(slice.JumpOnto(slicePlate, 0, 62, 1.1f, height: 120));
        await brush.Paint(slice, 1000, part => (oil.Opacity, ice.Opacity) = (part, 1 - part));
        await fire.Enter();
        Alongside(climber.LiftOff(fire));
        await slice.DroppedOn(fire).Saying(Voices.BakeIt);
        oil.FadeTo(0, 1);
        await fire.Roast(slice);
        await fire.DugOut();
        sandwich.Opening = new(0, sandwich.High);
        await slice.DroppedOn(sandwich).Saying(Voices.Bread);
        slice.Picture = Mains.LayerToast;            // from the side again
        fire.Leave();
        slicePlate.Leave();
        Dish.ScaleTo(1);
        Dish.SlideTo(x: 0);
        return slice;
    }
}
