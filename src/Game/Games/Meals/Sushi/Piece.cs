namespace Pipkin.Games.Meals.Sushi;

/// <summary>One of the four pieces that the roll is cut into, and what lies on it.</summary>
sealed class Piece : Item
{
    /// <summary>Where they lie on the plate.</summary>
    public static readonly (float X, float Y)[] Places = [(-272, 62), (-91, 62), (91, 62), (272, 62)];

    public Piece(Thing parent) : base(parent, Mains.SushiMaki, 0, 0, 186, order: 2) => Topping = new(this, -4, 38, 104);

    public Layer Topping { get; }
}
