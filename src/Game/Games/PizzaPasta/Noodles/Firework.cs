namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A vegetable, its pieces, the colour they burst in, and the heap that comes down.</summary>
sealed record Firework(Picture Whole, Picture Piece, Picture Heap, Palette Colour, Sound Name)
{
    public static readonly Firework[] All =
    [
        new(Vegetables.Cabbage, Vegetables.CabbageSlice, Vegetables.CabbageChopped, Palette.Lettuce, Voices.Lettuce),
        new(Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotChopped, Palette.Orange, Voices.Carrot),
        new(Vegetables.Onion, Vegetables.OnionSlice, Vegetables.OnionChopped, Palette.White, Voices.Onion),
        new(Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Vegetables.ChiliRedChopped, Palette.Berry, Voices.Chili),
        new(Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, Vegetables.CapsicumGreenChopped, Palette.Leaf, Voices.Pepper),
    ];

    /// <summary>A ring of stars that opens in the sky.</summary>
    public Spray Burst { get; } = new(Interface.StarYellow.Recoloured(Palette.Butter, Colour), Interface.Sparkle)
    {
        Width = (62, 16), Life = (0.8f, 1.3f), Speed = (330, 400), Gravity = 190,
    };
}
