namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    public FriesGame(App app) : base(app, Pictures.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        Mud = new(Guest);
        Fries = new(Dish, Mains.FrenchFries, -110, 110, 460, order: 2) { IsVisible = false };
        Pepper = new(Fries, Pantry.PepperGrains, 0, -10, 170, order: 2) { IsVisible = false, Turn = 90 };
        Dip = new(Dish, 210, 40, 190, order: 3);
    }

    /// <summary>All that has landed on the piglet.</summary>
    internal Mud Mud { get; }
    internal Food Fries { get; }
    internal Image Pepper { get; }
    internal Layer Dip { get; }

    public override string Title => "French Fries";
    protected override Panel[] Panels =>
        [new Sorting(this), new Washing(this), new Peeling(this), new Cutting(this), new Rinsing(this), new Frying(this), new Peppering(this)];
}
