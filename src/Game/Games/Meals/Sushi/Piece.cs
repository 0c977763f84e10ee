namespace Pipkin.Games.Meals.Sushi;

/// <summary>One of the four pieces that the roll is cut into, and what lies on it.</summary>
sealed class Piece : Item
{
    /// <summary>Where they lie on the plate.</summary>
    public static readonly (float X, float Y)[] Places = [(-294, 66), (-98, 66), (98, 66), (294, 66)];

    public Piece(Thing parent) : base(parent, Mains.SushiMaki, 0, 0, 205, order: 2) => Topping = new(this, -4, 42, 114);

    public Layer Topping { get; }
}
