namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Six painted cups are a goods train. Into the oven tunnel it goes, and out come muffins.</summary>
public sealed class MuffinCupcakeGame : Game
{
    public MuffinCupcakeGame(App app) : base(app, Backgrounds.ToyStation, Faces.Cashier, Vessels.PlateTeal, 640)
    {
        Train = new(this);
        _ = new Image(Guest, Pictures.Cap, 0, 142, 262, order: 3) { LetsPressesThrough = true };
    }

    internal Train Train { get; }
    public override string Title => "CupCake";
    protected override Panel[] Panels => [new Stirring(this), new Loading(this), new Tunnelling(this), new Decorating(this)];
}
