namespace Pipkin.Games.Desserts.Cake;

/// <summary>What the cream is made of.</summary>
sealed record Fruit(Picture Heap, Sound Name, Palette Colour)
{
    public Ingredient OnPlate => Ingredient.OnPlate(Heap, Name);

    public static readonly Fruit[] All =
    [
        new(Sweets.StrawberryChopped, Voices.Strawberry, Palette.Pink), new(Sweets.MangoChopped, Voices.Mango, Palette.Butter),
        new(Sweets.BlueberryHeap, Voices.Blueberry, Palette.Plum), new(Sweets.KiwiChopped, Voices.Kiwi, Palette.Pistachio),
    ];
}
