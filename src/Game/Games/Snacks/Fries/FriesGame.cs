namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    public FriesGame(App app) : base(app, Pictures.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        Fries = new(Dish, Mains.FrenchFries, -150, 110, 430, order: 2) { IsVisible = false };
        Pepper = new(Fries, Pantry.PepperGrains, 0, -10, 170, order: 2) { IsVisible = false, Turn = 90 };
        Dip = new(Dish, 150, 50, 180, order: 3);
        Glass = new(Dish, Ware.Glass, 310, 120, 160, order: 4) { IsVisible = false };
    }

    internal Mud PigletsMud { get; }
    internal Mud PipkinsMud { get; }
    internal Food Fries { get; }
    internal Image Pepper { get; }
    internal Layer Dip { get; }
    internal Vessel Glass { get; }

    public override string Title => "French Fries";
    protected override Panel[] Panels =>
    [
        new Sorting(this), new Washing(this), new Peeling(this), new Cutting(this), new Rinsing(this), new Frying(this),
        new Peppering(this) { IsFollowedByBreak = false }, new Dipping(this) { IsFollowedByBreak = false }, new Juicing(this) { IsFollowedByBreak = false },
        new Eating(this),
    ];
}
