namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four slices for the fox. Their cheese stays: a moustache, eyebrows, a beard, and at last a wig.</summary>
sealed class Eating(PizzaGame game) : Panel(game)
{
    static readonly Picture[] mess = [Pictures.CheeseMoustache, Pictures.CheeseEyebrows, Pictures.CheeseBeard, Pictures.CheeseWig];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(game.Lean(x: 0));
        Serve(0, -280, scale: 1.1f);
        _ = new Item(this, Dish.Picture, 0, -280, 1.1f * Dish.Width) { IsLoose = false };
        var slices = Enumerable.Range(0, mess.Length).Select(number => new Quarter(this, game.Pie, PizzaPie.Wide, number)).ToList();
        Dish.IsVisible = false;
        var threads = slices.ToDictionary(slice => slice, slice => new CheeseThread(this, slice));
        Game.Guest.Likes = thing => thing is Quarter;
        foreach (var look in mess)
        {
            var slice = await OneOf(slices).DroppedOn(Game.Guest).Saying(look == mess[0] ? Voices.IAmHungry : Voices.MorePlease);
            slices.Remove(slice);
            await Game.Guest.Eat(slice);
            await threads[slice].Snap(Game.Guest.Mouth);
            await Wear(look);
        }
        await Next(withCamera: true);
    }

    async Task Wear(Picture look)
    {
        var cheese = new Image(Game.Guest, look, width: 2 * Game.Guest.Extent.X, order: 3) { LetsPressesThrough = true, IsVisible = false };
        Game.Celebration.Burst(Game.Guest.Place, 10);
        Game.Guest.ShakeHead();
        Game.Pipkin.Cheer(2);
        await cheese.PopUp();
    }
}
