namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A vegetable, its pieces, the colour they burst in, and the heap that comes down.</summary>
sealed record Firework(Picture Whole, Picture Piece, Picture Heap, Sound Name)
{
    public static readonly Firework[] All =
    [
        new(Vegetables.Cabbage, Vegetables.CabbageSlice, Vegetables.CabbageChopped, Voices.Lettuce),
        new(Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotChopped, Voices.Carrot),
        new(Vegetables.Onion, Vegetables.OnionSlice, Vegetables.OnionChopped, Voices.Onion),
        new(Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Vegetables.ChiliRedChopped, Voices.Chili),
        new(Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, Vegetables.CapsicumGreenChopped, Voices.Pepper),
    ];
}
