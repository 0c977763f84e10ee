namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Above the clouds everything may go on it.</summary>
sealed class Decorating(CheesePancakeGame game) : PancakeDecoration(game, Sky.Cloud, Sky.Sandbags,
    Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple)
{
    protected override Image Pancake => Dish.Children.OfType<Food>().Single();

    protected override async Task Arrive()
    {
        Game.App.LogEvent("N Honey Pancake Mode Start");             // both pancakes are decorated at the same table
        Stand(pipkin: -560, guest: 435);
        await Fetch(0, -190);
        await Dish.MoveTo(0, -190);
    }
}
