namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A big dark donut, and a piglet whose snout fits the hole exactly.</summary>
public sealed class ChocolateDonutGame(App app) : Game(app, Backgrounds.KitchenPeach, Faces.Piglet, Vessels.PlatePink, 700)
{
    /// <summary>The shape that the child has chosen.</summary>
    internal DonutShape Shape { get; set; } = DonutShape.All[0];
    public override string Title => "Donut Chocolate";
    protected override Panel[] Panels => [new Kneading(this), new Rolling(this), new Frying(this), new Topping(this)];
}
