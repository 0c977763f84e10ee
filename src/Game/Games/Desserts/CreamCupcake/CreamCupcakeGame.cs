namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Out of the freezer and straight to the hairdresser.</summary>
public sealed class CreamCupcakeGame(App app) : Game(app, Backgrounds.BeautyParlour, Faces.Cashier, Vessels.PlatePink, 640)
{
    /// <summary>The one that gets a new hairdo.</summary>
    public Client Client { get; set; } = null!;
    public override string Title => "Cream Cupcake";
    protected override Panel[] Panels =>
        [new Stirring(this), new Filling(this), new Freezing(this), new Hairdressing(this), new Payment(this) { PaysAlone = true }, new Eating(this) { IsFollowedByBreak = false }];
}
