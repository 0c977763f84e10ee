namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>After the rabbit's last bite the snail arrives.</summary>
sealed class Eating(VeggieBurgerGame game) : Panel(game)
{
    readonly Vector2 place = game.Burger.Position;

    protected override async Task Steps()
    {
        var (burger, rabbit) = (game.Burger, game.Guest);
        Serve(-190, -330);
        Alongside(game.Pipkin.ScaleTo(1));
        Alongside(game.Pipkin.MoveTo(-640, 150));
        Alongside(rabbit.ScaleTo(1.1f));
        await rabbit.MoveTo(380, 175);
        var meal = new Thing(Dish, place.X, place.Y + burger.High / 2, order: 2);
        burger.PutOn(meal);
        await rabbit.Fed(meal);
        Alongside(game.Holiday.LookAt(game.Snail));
        await game.Snail.Arrive();
        rabbit.Cheer();
        await Next();
    }

    protected internal override void TidyUp()
    {
        game.Snail.IsVisible = false;                // he doesn't come along to the till
        game.Burger.PutOn(Dish, place.X, place.Y);
        (game.Burger.Scale, game.Burger.Turn) = (Vector2.One, 0);
    }
}
