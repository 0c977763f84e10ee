namespace Pipkin.Games.PizzaPasta;

/// <summary>A pizza from its dough to its melted cheese, all of which lie in register.</summary>
sealed record PizzaShape(Picture Raw, Picture Baked, Picture Sauce, Picture Cheese, Picture Melted)
{
    /// <summary>Round, square, a heart, a star.</summary>
    public static readonly PizzaShape[] All =
    [
        new(Mains.PizzaBase, Mains.PizzaBaseBaked, Mains.PizzaSauce, Mains.PizzaCheese, Mains.PizzaCheeseMelted),
        new(Mains.PizzaBaseSquare, Mains.PizzaBaseSquareBaked, Mains.PizzaSauceSquare, Mains.PizzaCheeseSquare, Mains.PizzaCheeseSquareMelted),
        new(Mains.PizzaBaseHeart, Mains.PizzaBaseHeartBaked, Mains.PizzaSauceHeart, Mains.PizzaCheeseHeart, Mains.PizzaCheeseHeartMelted),
        new(Mains.PizzaBaseStar, Mains.PizzaBaseStarBaked, Mains.PizzaSauceStar, Mains.PizzaCheeseStar, Mains.PizzaCheeseStarMelted),
    ];

    /// <summary>Out of the oven, with nothing on it yet.</summary>
    public Picture Done { get; } = new Collage($"pizza of {Baked.Name}", Baked, Sauce, Melted, PizzaDecoration.Pictures.Browned);
}
