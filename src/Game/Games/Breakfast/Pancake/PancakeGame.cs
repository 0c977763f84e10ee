namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny)
    {
        Plate = new(this, x: 2000, y: -250) { Scale = new(0.8f) };
        _ = new Item(Plate, Vessels.PlateWhite, 0, -60, 760);
        Pancakes = new(Plate);
    }

    public Thing Plate { get; }

    /// <summary>The dish: fried in one panel, decorated in the next, and eaten as it is then.</summary>
    public PancakeStack Pancakes { get; }
    public override string Title => "PanCake";
    protected override Panel[] Panels => [new Collecting(this), new Frying(this), new Decorating(this), new Eating(this), new Payment(this)];
}
