namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four slices for the fox. Their cheese stays: a moustache, eyebrows, a beard, and at last a wig.</summary>
sealed class Eating(PizzaGame game) : Panel(game)
{
    static readonly Picture[] mess = [Pictures.CheeseMoustache, Pictures.CheeseEyebrows, Pictures.CheeseBeard, Pictures.CheeseWig];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(game.Lean(x: 0));
        Serve(0, -275, scale: 1.1f);
        var slices = Quarter.Of(this, Dish, game.Pie, PizzaPie.Wide, filling: Palette.Red);
        var threads = slices.ToDictionary(Thing (slice) => slice, slice => new CheeseThread(this, slice));
        var eaten = 0;
        await Game.Guest.EatAll(slices, async slice =>
        {
            await threads[slice].Snap(Game.Guest.Mouth);
            await Wear(mess[eaten++]);
        });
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
