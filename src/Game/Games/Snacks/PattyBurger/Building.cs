namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>
/// Cups and balls, but there are sauces under the cups. Then one leaf, and up floats the plate on its strings. The child pulls an endless scarf out of the hat, and whatever
/// is tied into it flies onto the burger. With each layer that is heavier, and sinks.
/// </summary>
sealed class Building(PattyBurgerGame game) : Panel<PattyBurgerGame>(game)
{
    const float Aside = -70, Wide = 430, Floor = -352, High = 130, Heavy = 46;         // where and how high it floats, and how much each layer weighs

    static readonly TrayLook table = new(Pictures.TrickTable, 1000, new(-70, -432), new(-70, -900), 142, TrayLook.Row(Sauce.Savoury.Length, 236, y: 92));

    protected override async Task Steps()
    {
        var burger = new Stack(Dish, 0, 20, Wide);
        Cups? cups = null;
        var sauceTray = new Tray(this, [.. Sauce.Savoury.Select(static sauce => sauce.Bottle)], table) { Chosen = number => Alongside(cups!.Lift(number)) };
        cups = new(sauceTray, [.. Sauce.Savoury.Select(static sauce => sauce.Colour)], Game.Pipkin);
        foreach (var cup in cups.All) Passing(cup);
        Filling[] kinds = [Filling.Lettuce, Filling.Patty, .. Trick.All.Select(static trick => trick.Layer), Filling.Cheese, Filling.Lettuce, Filling.BunTop];
        Game.Hat.StandOn(this, new(680, -265), 1.6f);
        var scarf = new Scarf(this, Game.Hat);
        Stand(pipkin: -610);
        await Fetch(Aside, -110, scale: 1.7f);      // there is only a bun yet
        await burger.Begin(Pictures.BunToasted);
        var tooEarly = Allow(scarf.Touched(), Game.Hat.PopUp);
        var sauces = await sauceTray.TryOn(bottle => burger.TryOn(bottle, Sauce.Savoury[bottle.Index]), Voices.Sauce);
        tooEarly.Dispose();
        var before = Task.CompletedTask;
        foreach (var (i, kind) in kinds.Index())
        {
            scarf.Tie(kind.Layer);
            await scarf.Pulled().Saying(kind.Name).Quietly(i > 0);
            await sauces.End();
            if (i == 0) Alongside(cups.LiftAll());
            if (i == 0) await Float(High);
            else Dish.MoveTo(Aside, High - i * Heavy, 0.5f, ease: Ease.InOut);
            if (i % 3 == 2) Alongside(kind == Filling.BunTop ? Game.Hat.Release() : Game.Hat.PopUp());
            await before;
            before = burger.LayAs(kind.Layer, scarf.Knot, kind.Thick);
        }
        Alongside(scarf.FadeTo(0, 0.3f).AndGone());
        await before;
        await Float(Floor);
        await Next(burger, withCamera: true);
    }

    async Task Float(float y)
    {
        Play(Effects.DrumRoll);
        Game.Hang(y > Floor);
        Dish.ScaleTo(1, 0.5f);
        await Dish.MoveTo(Aside, y, 0.5f, ease: Ease.Bounce);
        Play(Effects.Cymbal);
    }

    protected internal override void TidyUp() => Game.Hat.StandAside();
}
