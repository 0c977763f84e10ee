namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>A kind of pasta: one piece, and a heap.</summary>
sealed record Shape(Picture Piece, Picture Heap)
{
    public static readonly Shape[] All =
    [
        new(Mains.PastaWheel, Mains.PastaWheelHeap), new(Mains.PastaPenne, Mains.PastaPenneHeap),
        new(Mains.PastaSpiral, Mains.PastaSpiralHeap), new(Mains.PastaRavioli, Mains.PastaRavioliHeap),
    ];

    /// <summary>With its sauce.</summary>
    public Picture Served { get; } = new Collage($"{Heap.Name} with sauce", new(460, 340), (Heap, 0, -30, 450), (Pantry.SauceWithBasil, 0, 62, 330));
}
