namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The cat tastes the pasta: not bad at all, for something without tuna.</summary>
sealed class Eating(PastaGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var (meal, cat) = (game.Meal, Game.Guest);
        var (place, size) = (meal.Position, meal.Scale);
        Serve(-300, -300);
        Alongside(Game.Pipkin.ScaleTo(1));
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(cat.ScaleTo(1.2f));
        await cat.MoveTo(400, 200);
        cat.Likes = thing => thing == meal;
        await meal.DroppedOn(cat).Saying(Voices.TimeToEat);
        await meal.ScaleTo(0.6f, 0.2f);
        await cat.Eat(meal);
        await Next();
        meal.PutOn(Dish, place.X, place.Y);          // the photo shows it as it was
        (meal.IsVisible, meal.Scale, meal.Order) = (true, size, 2);
    }
}
