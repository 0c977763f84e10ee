namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>A kind of pasta: one piece, and a heap.</summary>
sealed record Shape(Picture Piece, Picture Heap)
{
    public static readonly Shape[] All =
    [
        new(Mains.PastaWheel, Mains.PastaWheelHeap), new(Mains.PastaPenne, Mains.PastaPenneHeap),
        new(Mains.PastaSpiral, Mains.PastaSpiralHeap), new(Mains.PastaRavioli, Mains.PastaRavioliHeap),
    ];

    /// <summary>One piece, with all that belongs to it.</summary>
    public Picture Forkful { get; } = new Collage($"{Piece.Name} with sauce", new(220, 200), (Piece, 0, -10, 190), (Pictures.Sauce, 0, 22, 130));

    /// <summary>In the middle of its sauce.</summary>
    public Picture Served { get; } = new Collage($"{Heap.Name} with sauce", new(560, 400),
        (Pantry.OilPuddle.Recoloured(Palette.Butter, Palette.Red), 0, -92, 480), (Heap, 0, -20, 460), (Pictures.Sauce, 0, 0, 440),
        (Piece, -86, -8, 104), (Piece, 30, -26, 104), (Piece, 122, -16, 104),
        (Vegetables.CapsicumYellowSlice, -124, -84, 92), (Vegetables.TomatoSlice, 124, -84, 92), (Vegetables.CucumberSlice, -42, -60, 80), (Vegetables.OnionSlice, 46, -64, 80));
}
