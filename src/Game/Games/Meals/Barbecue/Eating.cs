namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Nothing is too hot for the panda. Is it?</summary>
sealed class Eating(BarbecueGame game) : Panel(game)
{
    readonly Vessel Glass = game.Glass;
    readonly Breast[] Breasts = game.Breasts;

    protected override async Task Steps()
    {
        var served = Breasts.Select(static breast => breast.Position).ToArray();
        Serve(-330, -280);
        Glass.PutOn(this, 800, -260);
        Alongside(Game.Pipkin.MoveTo(-480, 150));
        Alongside(Game.Guest.ScaleTo(1.35f));
        await Game.Guest.MoveTo(400, 215);
        Game.Guest.Likes = thing => thing is Breast;
        var bite = await OneOf(Breasts).DroppedOn(Game.Guest).Saying(Voices.TimeToEat);
        Alongside(Breasts.First(breast => breast != bite).MoveTo(0, 75));
        await bite.ScaleTo(0.6f, 0.2f);
        await Game.Guest.Eat(bite);
        Game.Guest.Likes = static _ => false;
        var heat = new Heat(Game.Guest);
        await using (Allow(Game.Guest.Pressed(), heat.Puff)) await heat.Climb();
        Game.Pipkin.Cheer(3);
        Alongside(heat.Sink());
        await Game.Guest.Drink(Glass);
        await Next();
        heat.Remove();
        foreach (var (breast, place) in Breasts.Zip(served))
        {
            breast.PutOn(Dish, 1.1f * place.X, place.Y);
            (breast.IsVisible, breast.Scale, breast.Turn) = (true, new(1.3f), 0);
        }
        ServeAgain();
    }

    /// <summary>For all, with a full glass beside it.</summary>
    void ServeAgain()
    {
        game.Treat = new(Game);
        Dish.PutOn(game.Treat, -110, 0);
        Glass.PutOn(game.Treat, 470, 90);
        (Dish.Scale, Glass.Scale, Glass.Turn) = (Vector2.One, Vector2.One, 0);
        game.Drink.StandAt(1);
    }
}
