namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// A sauce, and one leaf, and up floats the plate on its strings. Whatever the child touches flies into the hat, and is shot out of it onto the burger. With each layer
/// that is heavier, and sinks.
/// </summary>
sealed class Building(PattyBurgerGame game) : Panel<PattyBurgerGame>(game)
{
    const float Wide = 430, Floor = -352, High = 130, Heavy = 46;      // how high it floats, and how much each layer weighs

    protected override async Task Steps()
    {
        var burger = new Stack(Dish, 0, 20, Wide);
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)],
            TrayLook.Held(Pictures.PuppetCross, 165, Sauce.Savoury.Length, y: -85, size: 135, new(0, 385)) with { Sway = 1 });
        (Item Food, Filling Kind)[] served =
        [
            Serve(Filling.Lettuce, x: 670), Serve(Filling.Patty, x: -675), .. Trick.All.Select(trick => Serve(trick.Layer)),
            Serve(Filling.Cheese), Serve(Filling.Lettuce), Serve(Filling.BunTop),
        ];
        Passing(new Image(Game, Pictures.Spotlight, 190, 0, 2300, Layers.Backdrop) { LetsPressesThrough = true });
        ComeLater([.. served.Select(static one => one.Food)]);
        Game.Hat.Listen();
        Stand(pipkin: -610);
        await Fetch(0, Floor, scale: 1.3f);          // it has the stage to itself
        await burger.Begin(Mains.BunBottom);
        Alongside(Enter(served[0].Food, served[1].Food));        // leaf and patty wait on either side
        var sauces = await sauceTray.TryOn(bottle => burger.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        var before = Task.CompletedTask;
        foreach (var (i, (food, kind)) in served.Index())
        {
            if (i > 1) await food.Enter();
            // What is lifted off its plate and let go finds the hat by itself.
            await (i == 0 ? food.DroppedOn(burger) : Any(food.Flung(new(0, 150)), food.Pressed().TakesBack())).Saying(kind.Name).Quietly(i > 1);
            await sauces.End();
            if (i == 0) await Float(High);
            else Dish.MoveTo(0, High - i * Heavy, 0.5f, ease: Ease.InOut);
            if (i % 3 == 2) Alongside(kind == Filling.BunTop ? Game.Hat.Release() : Game.Hat.PopUp());
            await before;
            before = burger.LayAs(kind.Layer, food, kind.Thick);
        }
        await before;
        await Float(Floor);
        await Next(burger, withCamera: true);
    }

    (Item, Filling) Serve(Filling kind, float x = -640)
    {
        var food = new Item(this, kind == Filling.Patty ? Mains.PattyBeefCooked : kind.Layer, x, Floor, 0.8f * Wide);
        _ = new Image(food, Vessels.PlateBlue, 0, -35, Wide, order: -1) { LetsPressesThrough = true };
        return (food, kind);
    }

    async Task Float(float y)
    {
        Play(Effects.DrumRoll);
        Game.Hang(y > Floor);
        Dish.ScaleTo(1, 0.5f);
        await Dish.MoveTo(0, y, 0.5f, ease: Ease.Bounce);
        Play(Effects.Cymbal);
    }
}
