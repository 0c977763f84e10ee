namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A mould, and what comes out of it, all in register.</summary>
/// <param name="Key">As the stored values call it.</param>
sealed record Shape(string Key, Picture Mould, Drawing Liquid, Drawing Firm, Drawing Clear)
{
    public static readonly Shape[] All =
    [
        new("BearSelected", Sweets.JellyMouldBear, Sweets.JellyLiquidBearRed, Sweets.JellyBearRed, Pictures.ClearBear),
        new("FlowerSelected", Sweets.JellyMouldFlower, Sweets.JellyLiquidFlowerRed, Sweets.JellyFlowerRed, Pictures.ClearFlower),
    ];
}
