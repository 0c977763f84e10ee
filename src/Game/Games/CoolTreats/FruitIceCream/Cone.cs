namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A cone in a cloud, and what comes on it.</summary>
sealed class Cone : Thing
{
    public Cone(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -310, 330, order: -2) { LetsPressesThrough = true };
        Wafer = new(this, 0, -130, 340, order: 0);
        Waffle = new(this, 105, 225, 240, order: 1) { Turn = -22 };
        Ball = new(this, 0, 92, 345, order: 2);
        Sprinkles = new(this, 0, 125, 290, order: 3);
        _ = new Image(this, Pictures.Cloud, 0, -300, 400, order: 4);
    }

    public Layer Wafer { get; }
    public Layer Ball { get; }
    public Layer Sprinkles { get; }
    public Layer Waffle { get; }
    public override Vector2 Extent => new(170, Ball.IsVisible ? 335 : 50);
}
