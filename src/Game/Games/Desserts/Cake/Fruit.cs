namespace Pipkin.Games.Desserts.Cake;

/// <summary>What the cream is made of.</summary>
sealed record Fruit(Picture Heap, Picture Piece, Sound Name, Palette Colour)
{
    public Ingredient OnPlate => Ingredient.OnPlate(Heap, Name) with { Flow = new Pieces(Piece) };

    public static readonly Fruit[] All =
    [
        new(Sweets.StrawberryChopped, Sweets.StrawberryHalf, Voices.Strawberry, Palette.Pink), new(Sweets.MangoChopped, Sweets.MangoSlice, Voices.Mango, Palette.Butter),
        new(Sweets.BlueberryHeap, Sweets.Blueberry, Voices.Blueberry, Palette.Plum), new(Sweets.KiwiChopped, Sweets.KiwiSlice, Voices.Kiwi, Palette.Lettuce),
    ];
}
