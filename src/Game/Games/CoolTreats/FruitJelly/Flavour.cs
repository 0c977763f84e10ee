namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>What a jelly is made of, and the colour that it gives it.</summary>
sealed record Flavour(Picture Fruit, Palette Colour, Sound Name)
{
    /// <summary>As the stored values count them.</summary>
    public static readonly Flavour[] All =
    [
        new(Pictures.CottonCandy, Palette.Pink, Voices.Candy), new(Sweets.Mango, Palette.Honey, Voices.Mango),
        new(Sweets.Orange, Palette.Orange, Voices.Orange), new(Sweets.CandyGumdropPurple, Palette.Plum, Voices.Candy),
    ];
}
