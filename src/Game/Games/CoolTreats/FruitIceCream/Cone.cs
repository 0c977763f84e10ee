/*
 * Stacks the layers of an ice cream cone between a shadow and a cloud, whose higher order lets it
 * cover the foot of the wafer.
 */
namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A cone in a cloud, and what comes on it.</summary>
sealed class Cone : Thing
{
    public Cone(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -275, 330, order: -2) { LetsPressesThrough = true };
        Wafer = new(this, 0, -130, 340, order: 0);
        Waffle = new(this, 125, 245, 250, order: 1) { Turn = -22 };
        Ball = new(this, 0, 112, 430, order: 2);
        Sprinkles = new(this, 0, 148, 350, order: 3);
        _ = new Image(this, Pictures.Cloud, 0, -262, 400, order: 4);
    }

    public Layer Wafer { get; }
    public Layer Ball { get; }
    public Layer Sprinkles { get; }
    public Layer Waffle { get; }
    /// <summary>
    /// Without a ball the cone counts as 50 high, with one as 335, so its reach grows with what is
    /// on it.
    /// </summary>
    public override Vector2 Extent => new(200, Ball.IsVisible ? 335 : 50);
}
