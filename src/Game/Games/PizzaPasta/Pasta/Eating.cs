namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>The cat tastes the pasta: not bad at all, for something without tuna. Two forkfuls, and then all the rest.</summary>
sealed class Eating : Panel
{
    readonly PastaGame game;
    readonly (Vector2 Place, Vector2 Scale) served;
    readonly Image[] Forkfuls;

    public Eating(PastaGame game) : base(game)
    {
        (this.game, served) = (game, (game.Meal.Position, game.Meal.Scale));
        Forkfuls = [.. new[] { -150, 150 }.Select(x => new Image(Dish, game.Shape.Forkful, x, 36, 190, order: 3) { IsVisible = false })];
    }

    protected override async Task Steps()
    {
        var (meal, cat) = (game.Meal, Game.Guest);
        foreach (var forkful in Forkfuls) (forkful.Picture, forkful.IsVisible) = (game.Shape.Forkful, true);
        Serve(-300, -300);
        Alongside(Game.Pipkin.ScaleTo(1));
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(cat.ScaleTo(1.2f));
        await cat.MoveTo(400, 200);
        await cat.EatAll(Forkfuls);
        await cat.Fed(meal);
        Cheer(Dish);
    }

    protected internal override void TidyUp()
    {
        game.Meal.PutOn(Dish, served.Place.X, served.Place.Y);
        (game.Meal.IsVisible, game.Meal.Scale, game.Meal.Order) = (true, served.Scale, 2);
        foreach (var forkful in Forkfuls) forkful.Remove();
    }
}
