namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>A pot of soup on a rainy afternoon, with a frog outside.</summary>
public sealed class VegetableSoupGame(App app) : Game(app, Backgrounds.Kitchen, Faces.Frog, Vessels.PlateTeal, 700)
{
    public override string Title => "Soup";
    protected override Panel[] Panels => [new Cooking(this)];
}
