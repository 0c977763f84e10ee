namespace Pipkin.Games.Desserts.Donut;

/// <summary>Four pieces for the cat. After them she still knows where three balls are.</summary>
sealed class Eating(DonutGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var cat = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(cat.SlideTo(x: 380));
        Serve(-60, -325);
        await cat.EatAll(Quarter.Of(this, Dish, game.Donut, Ring.Wide));
        await game.Ball.Fetch();
        await Next();
    }
}
