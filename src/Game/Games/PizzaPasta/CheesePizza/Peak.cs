namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>A mountain of pizzas, each smaller than the one below it.</summary>
static class Peak
{
    // On the rim of each, where nothing stands.
    static readonly (float X, float Y)[] spots =
    [
        (-115, 130), (118, 128), (-176, -8), (0, -52), (178, -10), (-262, -150), (-92, -206), (96, -204), (260, -152),
        (-352, -300), (-190, -356), (0, -372), (192, -356), (350, -300),
    ];
    static readonly Picture[] toppings = [Pictures.TomatoStar, Vegetables.MushroomSlice, Mains.KebabSlice, Pictures.PepperStar, Vegetables.OliveBlackRing];
    static readonly Drawing mountain = Pictures.PizzaPeak;

    public static readonly Picture Picture = new Collage("peak", mountain.Size,
        [(mountain, 0, 0, mountain.Size.X), .. spots.Select(static (spot, i) => (toppings[i % toppings.Length], spot.X, spot.Y, toppings[i % toppings.Length].WidthIn(96)))]);
}
