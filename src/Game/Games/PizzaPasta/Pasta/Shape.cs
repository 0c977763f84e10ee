namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>A kind of pasta: one piece, and a heap.</summary>
sealed record Shape(Picture Piece, Picture Heap)
{
    public static readonly Shape[] All =
    [
        new(Mains.PastaWheel, Mains.PastaWheelHeap), new(Mains.PastaPenne, Mains.PastaPenneHeap),
        new(Mains.PastaSpiral, Mains.PastaSpiralHeap), new(Mains.PastaRavioli, Mains.PastaRavioliHeap),
    ];

    public Picture Forkful { get; } = new Collage($"{Piece.Name} with sauce", new(220, 200), (Piece, 0, -10, 190), (Pictures.Sauce, 0, 22, 130));

    /// <summary>On its plate, in the middle of its sauce.</summary>
    public Picture Served => field ??= new Collage($"{Heap.Name} with sauce", new(560, 400),
    [
        (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0, -92, 480), (Heap, 0, -20, 460), (Piece, -40, 34, 104),
        (Pictures.Sauce, 0, 72, 250), (Piece, -104, -18, 104), (Piece, 20, -32, 104), (Piece, 116, -14, 104),
        (Vegetables.CapsicumYellowSlice, -124, -90, 92), (Vegetables.TomatoSlice, 124, -90, 92), (Vegetables.CucumberSlice, -42, -74, 80), (Vegetables.OnionSlice, 46, -90, 80),
    ]);

    // From its top down to its foot, where it is nearest.
    static readonly (float X, float Y, float Width)[] heaps =
        [(0, 145, 420), (-135, 45, 460), (145, 41, 460), (-235, -67, 500), (235, -71, 500), (0, -63, 520), (-232, -178, 520), (232, -182, 520), (0, -176, 540)];
    static readonly (float X, float Y, float Width)[] meatballs =
        [(0, 107, 140), (-150, -25, 130), (160, -31, 130), (-380, -125, 140), (380, -129, 140), (0, -115, 150), (-220, -228, 150), (230, -232, 150)];
    static readonly (float X, float Y, float Width)[] sauces =
        [(0, 219, 300), (-180, 111, 250), (190, 105, 250), (0, 15, 310), (-300, -5, 230), (300, -9, 230), (-170, -115, 270), (180, -119, 270)];

    /// <summary>For a belly as large as an island.</summary>
    public Picture Mountain => field ??= new Collage($"mountain of {Piece.Name}", new(1000, 610),
        [.. Lay(Heap, heaps), .. Lay(Mains.Meatball, meatballs), .. Lay(Pictures.Sauce, sauces), (Vegetables.Basil, 20, -206, 120)]);

    static IEnumerable<(Picture, float, float, float)> Lay(Picture picture, (float X, float Y, float Width)[] places) =>
        places.Select(place => (picture, place.X, place.Y, place.Width));
}
