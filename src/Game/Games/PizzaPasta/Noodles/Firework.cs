namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A vegetable, its pieces, and the colour they burst in.</summary>
sealed record Firework(Picture Whole, Picture Piece, Palette Colour, Sound Name)
{
    public static readonly Spray Flames = Fire(Palette.Orange);
    public static readonly Firework[] All =
    [
        new(Vegetables.Cabbage, Vegetables.CabbageSlice, Palette.Lettuce, Voices.Cabbage),
        new(Vegetables.Carrot, Vegetables.CarrotSlice, Palette.Orange, Voices.Carrot),
        new(Vegetables.Onion, Vegetables.OnionSlice, Palette.White, Voices.Onion) { Back = (Tears.Drops, Effects.Sneeze) },
        new(Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Palette.Berry, Voices.Chili) { Back = (Flames, Effects.Kettle) },
        new(Vegetables.CapsicumGreen, Vegetables.CapsicumGreenSlice, Palette.Leaf, Voices.Pepper),
    ];

    /// <summary>As it stands ready for the wok.</summary>
    public Ingredient Served { get; } = Ingredient.OnPlate(Piece.Heaped(), Name);

    public Spray Burst { get; } = Ring(Colour);

    /// <summary>What comes out of whoever has swallowed a piece: a little firework.</summary>
    public (Spray Spray, Sound Noise) Back { get; init; } = (Ring(Colour), Effects.Hiccup);

    public static Spray Fire(Palette colour) => new(Interface.Flame.Recoloured(Palette.Orange, colour))
    {
        Width = (40, 130), Life = (0.3f, 0.6f), Speed = (250, 1100), Direction = 8, Spread = 24, Gravity = -200, Spin = 40,
    };

    /// <summary>Stars that open like a flower in the sky.</summary>
    public static Spray Ring(Palette colour) => new(Interface.StarYellow.Recoloured(Palette.Butter, colour), Interface.Sparkle)
    {
        Width = (62, 16), Life = (0.8f, 1.3f), Speed = (330, 400), Gravity = 190,
    };
}
