namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>So beautiful that somebody has to eat it.</summary>
sealed class Eating(CreamCupcakeGame game) : Panel<CreamCupcakeGame>(game)
{
    protected override async Task Steps()
    {
        var hungry = Game.Guest;
        Stand(pipkin: -560);
        (hungry.IsVisible, hungry.Position) = (true, new(430, 150));
        Serve(-160, -361, scale: 0.8f);
        await hungry.Fed(Game.Client);
        Game.Celebration.Burst(hungry.Place, 30);
        await Next();
        Game.Client.PutOn(Dish, 0, 230);
        (Game.Client.IsVisible, Game.Client.Scale, Game.Client.Turn) = (true, Vector2.One, 0);
    }
}
