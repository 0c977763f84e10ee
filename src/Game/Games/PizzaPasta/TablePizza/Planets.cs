namespace Pipkin.Games.PizzaPasta.TablePizza;

/// <summary>
/// High above the meadow all planets are pizzas: the first has on it what the child took for its own, the second is for afterwards, and the third is for who is still hungry.
/// </summary>
static class Planets
{
    // Below its crust, from the left to the right.
    static readonly (float X, float Y, float Size)[] spots =
    [
        (-860, -176, 0.9f), (-640, -88, 1), (-690, -214, 0.8f), (-440, -150, 1.1f), (-390, -12, 0.9f), (-200, -76, 1), (-190, -206, 0.9f), (0, -160, 1.2f),
        (20, 2, 0.85f), (210, -70, 1), (230, -206, 0.9f), (400, -8, 0.95f), (450, -146, 1.1f), (640, -84, 1), (700, -210, 0.85f), (860, -170, 0.95f),
    ];
    static readonly Drawing chocolate = Pictures.Planet.Recoloured(Palette.Red, Palette.Pink).Recoloured(Palette.Butter, Palette.Chocolate);
    public static readonly Picture[] All =
    [
        Of(Pictures.Planet, Vegetables.MushroomSlice, Vegetables.CapsicumGreenSlice, Pizza.Pictures.ChickenStrip, Vegetables.OliveBlackRing, Pictures.KetchupHeart),
        Of(chocolate, Sweets.Strawberry, Sweets.BananaSlice, Sweets.KiwiSlice, Sweets.CreamRosettePink, Sweets.Raspberry),
        Of(Pictures.Planet, Mains.SalamiSlice, Vegetables.TomatoSlice, Mains.Meatball, Vegetables.BasilLeaf),
    ];

    static Picture Of(Picture ground, params Picture[] toppings)
    {
        const float wide = 176;
        return new Collage($"planet with {toppings[0].Name}", ground.Size, [(ground, 0, 0, ground.Size.X), .. spots.Select((spot, i) =>
        {
            var topping = toppings[i % toppings.Length];
            return (topping, spot.X, spot.Y, topping.WidthIn(spot.Size * wide));
        })]);
    }
}
