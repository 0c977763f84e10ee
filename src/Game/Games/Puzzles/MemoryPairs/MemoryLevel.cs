namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>One board: the colour of its cards, and how many lie in each row.</summary>
sealed record MemoryLevel(Palette Colour, params int[] Rows)
{
    /// <summary>From the easiest on.</summary>
    public static readonly MemoryLevel[] All =
    [
        new(Palette.Teal, 3, 3),
        new(Palette.Plum, 4, 4),
        new(Palette.Coral, 5, 5),
        new(Palette.Sky, 4, 4, 4),
        new(Palette.Pink, 5, 6, 5),
        new(Palette.Leaf, 6, 6, 6),
        new(Palette.Orange, 5, 5, 5, 5),
        new(Palette.Berry, 6, 6, 6, 6),
    ];
}
