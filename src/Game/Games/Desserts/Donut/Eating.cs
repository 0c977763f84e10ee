namespace Pipkin.Games.Desserts.Donut;

/// <summary>Four pieces for the cat. After them she still knows where three balls are.</summary>
sealed class Eating(DonutGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var cat = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(cat.SlideTo(x: 380));
        Serve(-60, -390);
        _ = new Item(this, Dish.Picture, -60, -390, Dish.Width) { IsLoose = false };
        var pieces = Enumerable.Range(0, 4).Select(number => new Quarter(this, game.Donut, Ring.Wide, number)).ToList();
        Dish.IsVisible = false;
        cat.Likes = static thing => thing is Quarter;
        while (pieces.Count > 0)
        {
            var piece = await OneOf(pieces).DroppedOn(cat).Saying(pieces.Count == 4 ? Voices.IAmHungry : Voices.MorePlease);
            pieces.Remove(piece);
            await cat.Eat(piece);
        }
        await game.Ball.Fetch();
        await Next();
    }
}
