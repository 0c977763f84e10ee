namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>For a belly as large as an island: first a mountain of the child's own pasta, and then a lasagne like a house.</summary>
static class Feasts
{
    public const float Wide = 1000;

    public static Picture Number(int number, Shape shape) => number % 2 == 0 ? MountainOf(shape) : Pictures.LasagneHouse;

    // From its top down to its foot, where it is nearest.
    static readonly (float X, float Y, float Width)[] heaps =
        [(0, 145, 420), (-135, 45, 460), (145, 41, 460), (-235, -67, 500), (235, -71, 500), (0, -63, 520), (-232, -178, 520), (232, -182, 520), (0, -176, 540)];
    static readonly (float X, float Y, float Width)[] meatballs =
        [(0, 107, 140), (-150, -25, 130), (160, -31, 130), (-380, -125, 140), (380, -129, 140), (0, -115, 150), (-220, -228, 150), (230, -232, 150)];
    static readonly (float X, float Y, float Width)[] sauces =
        [(0, 219, 300), (-180, 111, 250), (190, 105, 250), (0, 15, 310), (-300, -5, 230), (300, -9, 230), (-170, -115, 270), (180, -119, 270)];

    static Picture MountainOf(Shape shape) => new Collage($"mountain of {shape.Piece.Name}", new(Wide, 610),
        [.. Lay(shape.Heap, heaps), .. Lay(Mains.Meatball, meatballs), .. Lay(Pictures.Sauce, sauces), (Vegetables.Basil, 20, -206, 120)]);

    static IEnumerable<(Picture, float, float, float)> Lay(Picture picture, (float X, float Y, float Width)[] places) =>
        places.Select(place => (picture, place.X, place.Y, place.Width));
}
