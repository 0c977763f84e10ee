namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>A vain sandwich dresses up for the beach and gets a tan, and so does the fox.</summary>
public sealed class SandwichDecorationGame : Game
{
    public SandwichDecorationGame(App app) : base(app, Backgrounds.JuiceBar, Faces.Fox, Vessels.PlateBlue, 620) => Sandwich = new(Dish);

    internal Beauty Sandwich { get; }
    /// <summary>It can do without its jewels.</summary>
    protected override IEnumerable<Thing> Food => [.. Sandwich.Earrings, .. Sandwich.Skirt];
    public override string Title => "Sandwich Decor";
    protected override Panel[] Panels => [new Dressing(this), new Sunbathing(this)];
}
