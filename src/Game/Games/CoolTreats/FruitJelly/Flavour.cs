namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>What a jelly is made of, and the colour that it gives it.</summary>
/// <param name="Key">As the stored values call it.</param>
sealed record Flavour(string Key, Picture Fruit, Palette Colour, Sound Name)
{
    public static readonly Flavour[] All =
    [
        new("CottonCandy", Pictures.CottonCandy, Palette.Pink, Voices.Candy), new("Mango", Sweets.Mango, Palette.Honey, Voices.Mango),
        new("Orange", Sweets.Orange, Palette.Orange, Voices.Orange), new("Candies", Sweets.CandyGumdropPurple, Palette.Plum, Voices.Candy),
    ];
}
