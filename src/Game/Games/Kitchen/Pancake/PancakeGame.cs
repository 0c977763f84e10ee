namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny) => Pancakes = new(this);

    /// <summary>The dish: fried in one panel, decorated in the next, and eaten as it is then.</summary>
    public PancakeStack Pancakes { get; }
    public override string Title => "PanCake";
    protected override Panel[] Panels => [new Collecting(this), new Frying(this)];
}
