namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A vegetable, its pieces, and the colour they burst in.</summary>
sealed record Firework(Picture Whole, Picture Piece, Palette Colour, Sound Name)
{
    public static readonly Firework[] All =
    [
        new(Vegetables.Cabbage, Vegetables.CabbageSlice, Palette.Lettuce, Voices.Lettuce),
        new(Vegetables.Carrot, Vegetables.CarrotSlice, Palette.Orange, Voices.Carrot),
        new(Vegetables.Onion, Vegetables.OnionSlice, Palette.White, Voices.Onion),
        new(Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Palette.Berry, Voices.Chili),
        new(Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, Palette.Leaf, Voices.Pepper),
    ];

    /// <summary>The heap that has come down.</summary>
    public Picture Heap { get; } = Piece.Heaped();

    public Spray Burst { get; } = Ring(Colour);

    /// <summary>Stars that open like a flower in the sky.</summary>
    public static Spray Ring(Palette colour) => new(Interface.StarYellow.Recoloured(Palette.Butter, colour), Interface.Sparkle)
    {
        Width = (62, 16), Life = (0.8f, 1.3f), Speed = (330, 400), Gravity = 190,
    };
}
