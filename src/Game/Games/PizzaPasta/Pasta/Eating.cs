namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The cat tastes the pasta: not bad at all, for something without tuna.</summary>
sealed class Eating(PastaGame game) : Panel(game)
{
    readonly (Vector2 Place, Vector2 Scale) served = (game.Meal.Position, game.Meal.Scale);

    protected override async Task Steps()
    {
        var (meal, cat) = (game.Meal, Game.Guest);
        Serve(-300, -300);
        Alongside(Game.Pipkin.ScaleTo(1));
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(cat.ScaleTo(1.2f));
        await cat.MoveTo(400, 200);
        await cat.Fed(meal);
        await Next();
    }

    protected internal override void TidyUp()
    {
        game.Meal.PutOn(Dish, served.Place.X, served.Place.Y);
        (game.Meal.IsVisible, game.Meal.Scale, game.Meal.Order) = (true, served.Scale, 2);
    }
}
