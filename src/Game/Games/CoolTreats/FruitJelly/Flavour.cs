namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>What a jelly is made of, and the colour that it gives it.</summary>
/// <param name="Key">As the stored values call it.</param>
/// <param name="Inside">What shines through it.</param>
sealed record Flavour(string Key, Picture Fruit, Palette Colour, Sound Name, Picture Inside)
{
    /// <summary>What goes into the blender: nobody blends a stick.</summary>
    public Picture Piece { get; private init; } = Fruit;

    public static readonly Flavour[] All =
    [
        new("CottonCandy", Pictures.CottonCandy, Palette.Pink, Voices.CottonCandy, Pictures.CottonTuft) { Piece = Pictures.CottonTuft },
        new("Mango", Sweets.Mango, Palette.Honey, Voices.Mango, Sweets.Mango),
        new("Orange", Sweets.Orange, Palette.Orange, Voices.Orange, Sweets.OrangeSlice),
        new("Candies", Sweets.CandyGumdropPurple, Palette.Plum, Voices.Candies, Sweets.CandyGumdropPurple),
    ];
}
