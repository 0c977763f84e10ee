/*
 * Ties the pictures, spoken name and colour of each fruit together, so that one choice settles
 * them all; OnPlate makes an ingredient from the heap and the name.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>What the cream is made of.</summary>
/// <param name="Piece">What floats in it.</param>
sealed record Fruit(Picture Heap, Picture Piece, Sound Name, Palette Colour)
{
    public Ingredient OnPlate => Ingredient.OnPlate(Heap, Name);

    public static readonly Fruit[] All =
    [
        new(Sweets.StrawberryChopped, Sweets.Strawberry, Voices.Strawberry, Palette.Pink), new(Sweets.MangoChopped, Sweets.MangoChopped, Voices.Mango, Palette.Butter),
        new(Sweets.BlueberryHeap, Sweets.Blueberry, Voices.Blueberry, Palette.Plum), new(Sweets.KiwiChopped, Sweets.KiwiSlice, Voices.Kiwi, Palette.Pistachio),
    ];
}
