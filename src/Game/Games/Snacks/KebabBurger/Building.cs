namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Eight layers, high over the ring: the fox swings by, and throws down what he holds. The fifth he follows himself. Nobody misses him.</summary>
sealed class Building(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    const float Small = 0.8f, Left = -170;           // where the burger stands
    readonly Stack burger = game.Burger.Stack;

    /// <summary>There is more tent than ring.</summary>
    protected internal override View View => new(-230, new(1.3f), 0.9f);

    protected override async Task Steps()
    {
        var (trapeze, fox) = (new Trapeze(this), Game.Guest);
        Stand(pipkin: -740);
        Game.StandIn.IsVisible = false;
        trapeze.Seats(fox, 60);
        fox.Scale = new(Small);
        Game.Burger.PutOn(this, Left, -350);
        Game.Burger.Scale = new(1.2f);               // as large as anything in a circus
        await Game.Burger.Enter();
        foreach (var layer in (Filling[])[Filling.BunBottom, Filling.Lettuce]) await Catch(layer, fox);
        await LayKebabs();
        await Catch(Filling.Cheese, fox);
        await Catch(Filling.Tomato, fox);
        Alongside(Follow());
        trapeze.Seats(Game.StandIn, 60);
        await burger.Takes(Sauce.Savoury[0], this, 640, -330, Voices.Ketchup);
        foreach (var layer in (Filling[])[Filling.Onion, Filling.BunTop]) await Catch(layer, Game.StandIn);
        await Game.Burger.StickIn();
        await Next(burger, withCamera: true);

        // Over and over, and down behind the burger.
        async Task Follow()
        {
            fox.PutOn(this);
            (fox.Order, fox.Scale) = (-1, new(Small));
            Play(Effects.Whee);
            fox.TurnTo(720, 0.9f, ease: Ease.Linear);
            await fox.JumpTo(new(Left, -900), 500, 0.9f);
            (fox.IsVisible, fox.Turn) = (false, 0);
            Game.Burger.Squash(0.08f);
        }
    }

    /// <summary>Whoever swings there has it on his head, and lets go as soon as somebody wants it.</summary>
    async Task Catch(Filling layer, Thing acrobat)
    {
        var food = Passing(new Image(acrobat, layer.Served, width: 270, order: 4));
        food.Position = new(0, 165 + food.Height / 2);
        Alongside(food.PopUp());
        await OneOf<Thing>([food, acrobat, acrobat.Parent!]).Pressed().Saying(layer.Name);
        Play(Effects.Pop);
        await burger.LayAs(layer.Layer, food, layer.Thick);
    }

    /// <summary>Where one goes, all go.</summary>
    async Task LayKebabs()
    {
        await Fetch(560, -375, scale: 0.88f);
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
