namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four heaps of cheese, then all that was cut, and some more: two slices of each, wherever the child wants them.</summary>
sealed class Toppings : Panel
{
    static readonly (Picture Picture, float Width)[] kinds =
    [
        (Vegetables.CapsicumGreenSlice, 126), (Vegetables.ChiliRedSlice, 110), (Vegetables.TomatoSlice, 130), (Vegetables.CarrotSlice, 110),
        (Vegetables.MushroomSlice, 122), (Vegetables.OliveBlackRing, 84), (Pictures.ChickenStrip, 130),
    ];
    readonly PizzaGame Pizza;
    readonly Grater Grater;
    readonly Item Block;
    readonly Tray Tray;

    public Toppings(PizzaGame game) : base(game)
    {
        (Pizza, IsFollowedByBreak) = (game, false);
        Grater = new(this, 640, -230, Pantry.CheeseGrated);
        Block = new(this, Pantry.CheeseWedge, 680, -330, 250, order: 7);
        Tray = new(this, [.. kinds.Select(static kind => kind.Picture)], size: 100);
        Wait(Grater, Block);
    }

    protected override async Task Steps()
    {
        Serve(0, -270);
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Pizza.Lean(x: 330));
        await Grater.Enter();
        await Grater.Grates(Block, Dish, Pizza.Pie.Strew);
        Alongside(Game.Guest.SlideTo(x: 730));
        await Pizza.Pie.CoverWithCheese();
        Cheer(Dish);
        await Tray.TakeAll(Lay);
        Cheer(Dish);
        await Game.Guest.SniffAt(Dish);
    }

    /// <summary>One slice where the child has let it go, and one across from it.</summary>
    Task Lay(TrayChoice choice)
    {
        var place = Pizza.Pie.Take(choice.Start);
        return Task.WhenAll(Fly(place), Fly(Pizza.Pie.Take(Pizza.Pie.ToScene(-place))));

        Task Fly(Vector2 to) => choice.FlyTo(Pizza.Pie, to, kinds[choice.Index].Width, order: 10);
    }
}
