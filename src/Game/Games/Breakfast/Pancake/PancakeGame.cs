namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Piglet) => Pancakes = new(Dish);

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    public override string Title => "PanCake";
    protected override Panel[] Panels => [new Collecting(this), new Frying(this), new Decorating(this), new Eating(this), new Payment(this)];
}
