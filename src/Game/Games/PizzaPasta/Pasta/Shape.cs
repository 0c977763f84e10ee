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
    public Picture Served { get; } = new Collage($"{Heap.Name} with sauce", new(560, 400),
        (Heap, 0, -20, 460), (Vegetables.CapsicumYellowChopped, -190, -128, 130), (Vegetables.TomatoChopped, 190, -128, 130),
        (Vegetables.CucumberChopped, -70, -148, 130), (Vegetables.OnionChopped, 70, -148, 110), (Pantry.SauceWithBasil, 0, 70, 460));
}
