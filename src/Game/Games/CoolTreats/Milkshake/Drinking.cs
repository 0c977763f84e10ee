namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>Straw, cream, cherry, and a cat who has earned it.</summary>
sealed class Drinking(MilkshakeGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        Serve(0, -340);
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Game.Guest.SlideTo(x: 480));
        await game.Straw.PopUp();
        await game.Cream.PopUp();
        Game.Guest.Likes = thing => thing == game.Glass;
        await game.Glass.DroppedOn(Game.Guest).Saying(Voices.DrinkIt);
        Alongside(game.Cream.ScaleTo(0, 1.6f, delay: 0.3f));
        await Game.Guest.Drink(game.Glass);
        await Next();
        Dish.IsVisible = false;                      // the photo shows it as it was
        game.SetGlass();
        game.Glass.Inside.Children.OfType<Content>().Last().Stand();
    }
}
