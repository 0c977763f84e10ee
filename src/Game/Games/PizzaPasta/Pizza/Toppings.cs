namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Four heaps of cheese, and thirteen toppings wherever the child wants them.</summary>
sealed class Toppings : Panel
{
    static readonly (Picture Picture, float Width)
        capsicum = (Vegetables.CapsicumGreenSlice, 126), chicken = (Pictures.ChickenStrip, 130), olive = (Vegetables.OliveBlackRing, 84),
        mushroom = (Vegetables.MushroomSlice, 122), tomato = (Vegetables.TomatoSlice, 130);

    /// <summary>What comes after one another in each place of the tray.</summary>
    readonly Queue<(Picture Picture, float Width)>[] Rows =
    [
        new([capsicum, capsicum, chicken, chicken, chicken]), new([olive, olive, olive, olive]), new([mushroom, mushroom]), new([tomato, tomato]),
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
        Tray = new(this, [.. Rows.Select(row => row.Peek().Picture)]);
        Wait(Grater, Block);
    }

    protected override async Task Steps()
    {
        Serve(0, -270);
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(Pizza.Lean(x: 330));
        await Grater.Enter();
        await Grater.Grates(Block, Dish, Pizza.Pie.Strew);
        await Pizza.Pie.CoverWithCheese();
        Cheer(Dish);
        Alongside(Game.Guest.SlideTo(x: 640));
        Pizza.Pie.ShowSpots();
        await Tray.Open();
        for (var isKnown = false; !Pizza.Pie.IsFull; isKnown = true)
            Lay(await OneOf(Tray.Left).DroppedOn(Dish).Saying(Voices.DecorateIt).Quietly(isKnown));
        await Tray.Close();
        Cheer(Dish);
        await Game.Guest.SniffAt(Dish);
    }

    void Lay(TrayChoice choice)
    {
        var row = Rows[choice.Index];
        var (_, width) = row.Dequeue();
        Alongside(choice.FlyTo(Pizza.Pie, Pizza.Pie.Take(choice.Place), width, order: 10));
        Alongside(Refill(choice, row));
    }

    static async Task Refill(TrayChoice choice, Queue<(Picture Picture, float)> row)
    {
        choice.IsVisible = false;
        if (row.Count == 0) choice.Tick();
        else choice.Picture = row.Peek().Picture;
        await choice.GoHome(0.1f);
        (choice.IsVisible, choice.Scale) = (true, Vector2.Zero);
        Alongside(choice.ScaleTo(1, 0.4f, ease: Ease.Back));
    }
}
