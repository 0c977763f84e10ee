namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers for who is quick: the fox holds up the next one, now here, now there. Nobody misses him.</summary>
sealed class Building(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const float Aside = 785, Deep = 520;             // where Pipkin stands, and what looks like the fox; how far down he is himself
    readonly Stack burger = game.Burger.Stack;
    int caught;

    protected override async Task Steps()
    {
        Stand(pipkin: Aside);
        Game.StandIn.IsVisible = false;
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, new(-Aside, 150));
        Game.Burger.PutOn(this, 0, -330);
        Game.Burger.Scale = new(1.25f);              // as large as anything at a fair
        await Game.Burger.Enter();
        await Game.StandIn.TakeOver();
        foreach (var layer in (Filling[])[Filling.BunBottom, Filling.Lettuce]) await Catch(layer);
        await LayKebabs();
        foreach (var layer in (Filling[])[Filling.Cheese, Filling.Tomato]) await Catch(layer);
        await burger.Takes(Sauce.Savoury[0], this, -640, -230, Voices.Ketchup);
        foreach (var layer in (Filling[])[Filling.Onion, Filling.BunTop]) await Catch(layer);
        await Game.Burger.StickIn();
        await Next(burger, withCamera: true);
    }

    /// <summary>Up he comes with it in both paws, and dives as soon as it is gone.</summary>
    async Task Catch(Filling layer)
    {
        var (fox, x) = (Game.Guest, caught++ % 2 == 0 ? 415 : -415);
        var food = Passing(new Image(fox, layer.Served, width: 270, order: 1));
        food.Position = new(0, 180 + food.Height / 2);
        fox.Left.Lift(-125, 175);
        fox.Right.Lift(125, 175);
        Game.Hideout.Take(fox, x, Deep);
        Play(Effects.Squeak, speed: 0.9f + 0.1f * caught);
        await fox.MoveTo(fox.Position.X, Game.Hideout.Height(70), 0.25f, ease: Ease.Back);
        await OneOf<Thing>([food, fox]).Pressed().Saying(layer.Name);
        Play(Effects.Pop);
        foreach (var arm in (Arm[])[fox.Left, fox.Right]) Alongside(arm.DrawBack(0.2f));
        fox.MoveTo(fox.Position.X, Game.Hideout.Height(Deep), 0.2f);
        await burger.LayAs(layer.Layer, food, layer.Thick);
    }

    /// <summary>Where one goes, all go.</summary>
    async Task LayKebabs()
    {
        await Fetch(590, -330, scale: 0.88f);
        var first = await OneOf(Game.Kebabs).DroppedOn(Game.Burger).Saying(Voices.Kebab);
        await InARow(Game.Kebabs.OrderBy(kebab => kebab != first), 0.1f, async kebab =>
        {
            kebab.Order = 50;
            await kebab.JumpOnto(burger, 0, burger.High + 50);
            kebab.IsVisible = false;
        });
        await burger.Lay(new(burger, Mains.LayerKebab, 0, burger.High + 60, burger.Width), 0.175f);
        Dish.Leave();
    }
}
