namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>One burger, one gulp.</summary>
sealed class Feeding(CheeseBurgerGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        Serve(-120, -330, scale: 1.2f);
        Stand(pipkin: -560);
        Game.Guest.Position = new(420, 150);
        Alongside(game.Gullet.Stand(size: 1.2f));
        Game.Guest.Likes = thing => thing == game.Burger;
        await game.Burger.DroppedOn(Game.Guest).Saying(Voices.TimeToEat);
        Game.Pipkin.Stares = Game.Guest.Place;
        await game.Gullet.Swallow(game.Burger);
        Game.Pipkin.Stares = null;
        Game.Say(Voices.Yummy);
        await Next();
        Dish.IsVisible = false;                      // until the party, where it is as it was
        game.Burger.ServeAgain();
    }
}
