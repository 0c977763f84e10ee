namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>One burger, one gulp.</summary>
sealed class Feeding(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game)
{
    protected override async Task Steps()
    {
        Serve(-300, -330, scale: 1.2f);
        Stand(pipkin: -690, guest: 480);
        Game.OfferCherries();
        Alongside(Game.Gullet.Stand(size: 1.2f));
        Game.Guest.Likes = thing => thing == Dish;
        await Game.Slides(Dish, 90, Voices.TimeToEat);
        Game.Pipkin.Stares = Game.Guest.Place;
        await Game.Gullet.Swallow(Game.Burger);
        Game.Pipkin.Stares = null;
        Game.Say(Voices.Yummy);
        await Next();
        Game.Stored.Set("Level", 1);
    }
}
