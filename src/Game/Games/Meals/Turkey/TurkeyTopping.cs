namespace Pipkin.Games.Meals.Turkey;

/// <summary>Salad, orange, cherry and tomato round the turkey, and small things wherever there is room.</summary>
sealed class TurkeyTopping : Panel
{
    // On both sides of the turkey, from behind to the front.
    static readonly (Picture Picture, float X, float Y, float Width)[] garnishes =
        [(Vegetables.SaladMix, 320, 90, 170), (Sweets.OrangeSlice, 345, 20, 120), (Sweets.Cherries, 210, -25, 90), (Vegetables.TomatoHalf, 275, -10, 120)];

    readonly Tray MainGrid, ToppingGrid;
    readonly Places Places;

    public TurkeyTopping(TurkeyGame game) : base(game)
    {
        MainGrid = new(this, [.. garnishes.Select(garnish => garnish.Picture)]);
        ToppingGrid = new(this, [Vegetables.CherryTomato, Vegetables.Carrot, Vegetables.BroccoliFloret, Vegetables.ParsleyLeaf, Sweets.LemonWedge]);
        Places = new(Dish, (-130, -25), (-65, -35), (0, -37), (65, -35), (130, -25), (-100, -60), (-34, -66), (34, -66), (100, -60));
    }

    protected override async Task Steps()
    {
        Serve(40, -240, scale: 1.3f);
        Alongside(Game.Pipkin.SlideTo(x: -740));
        await MainGrid.TakeAll(Garnish);
        using (await ToppingGrid.Strew(Places, width: 75))
            await Next(withCamera: true);
    }

    async Task Garnish(TrayChoice choice)
    {
        var (_, x, y, width) = garnishes[choice.Index];
        Alongside(choice.FlyTo(Dish, new(-x, y), width, order: 6 + choice.Index));
        await choice.FlyTo(Dish, new(x, y), width, order: 6 + choice.Index);
    }
}
