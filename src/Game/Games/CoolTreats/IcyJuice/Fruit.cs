namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>A fruit, and the colour of its milky juice.</summary>
sealed record Fruit(Picture Whole, Palette Colour, Sound Name)
{
    /// <summary>Nobody drinks the skin of a banana.</summary>
    public Picture Piece => Whole == Sweets.Banana ? Sweets.BananaSlice : Whole;

    public static readonly Fruit[] All =
    [
        new(Sweets.Strawberry, Palette.Pink, Voices.Strawberry), new(Sweets.Banana, Palette.Butter, Voices.Banana), new(Sweets.Orange, Palette.Orange, Voices.Orange),
        new(Sweets.Blueberry, Palette.Plum, Voices.Blueberry), new(Sweets.Cherry, Palette.Berry, Voices.Cherry), new(Sweets.KiwiHalf, Palette.Lettuce, Voices.Kiwi),
    ];
}
