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
}
