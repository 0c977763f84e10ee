namespace Pipkin.Games.Snacks.Fries;

/// <summary>From muddy potatoes to golden fries, beside a piglet who came for the mud.</summary>
public sealed class FriesGame : Game
{
    public FriesGame(App app) : base(app, Backgrounds.GardenTable, Faces.Piglet, Vessels.TrayTeal, 920)
    {
        (PigletsMud, PipkinsMud) = (new(Guest), new(Pipkin));
        Fries = new(Dish, Mains.FrenchFries, 0, 0, 380, order: 2);
        Pepper = new(Fries, Pictures.PepperStrewn, width: 380, order: 2) { IsVisible = false, LetsPressesThrough = true };
        Dip = new(Dish, 95, 35, 150, order: 3);
        Glass = new(Dish, Ware.Glass, 0, 0, 160, order: 4);
        SetTray();
        Fries.IsVisible = Glass.IsVisible = false;
    }

    internal Mud PigletsMud { get; }
    internal Mud PipkinsMud { get; }
    internal Food Fries { get; }
    internal Image Pepper { get; }
    internal Layer Dip { get; }
    internal Vessel Glass { get; }

    /// <summary>Fries and juice stand on the tray, wherever they have been.</summary>
    internal void SetTray()
    {
        foreach (var (thing, x, y) in new (Thing, float, float)[] { (Fries, -130, 100), (Glass, 235, 105) })
        {
            thing.PutOn(Dish, x, y);
            (thing.IsVisible, thing.Scale, thing.Turn) = (true, Vector2.One, 0);
        }
    }

    public override string Title => "French Fries";
    protected override Panel[] Panels =>
    [
        new Sorting(this), new Washing(this), new Peeling(this), new Cutting(this), new Rinsing(this), new Frying(this),
        new Peppering(this) { IsFollowedByBreak = false }, new Dipping(this) { IsFollowedByBreak = false }, new Juicing(this) { IsFollowedByBreak = false },
        new Eating(this),
    ];
}
