namespace Pipkin.Games.Meals.Sushi;

/// <summary>One of the four pieces that the roll is cut into, and what lies on it.</summary>
sealed class Piece : Item
{
    /// <summary>Where they lie on the plate.</summary>
    public static readonly (float X, float Y)[] Places = [(-294, 46), (-93, 46), (108, 46), (309, 46)];

    public Piece(Thing parent) : base(parent, Mains.SushiMaki, 0, 0, 280, order: 2) => Topping = new(this, -9, 54, 140);

    public Layer Topping { get; }
}
