namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The oven is a rocket, and the pizza is its crew.</summary>
public sealed class OvenPizzaGame : Game
{
    public OvenPizzaGame(App app) : base(app, Backgrounds.Pantry, Faces.Frog, Vessels.BakingTray, 820)
    {
        Pie = new(Dish);
        Helmet = new(Guest, Ware.Colander.Front, 0, 150, 300, order: 3) { Turn = 180, LetsPressesThrough = true };
    }

    internal Pie Pie { get; }
    /// <summary>Mission control wears a colander.</summary>
    internal Image Helmet { get; }
    public override string Title => "Pizza";
    protected override Panel[] Panels => [new Kneading(this), new Simmering(this), new Slicing(this), new Shaping(this), new Covering(this), new Launching(this)];
}
