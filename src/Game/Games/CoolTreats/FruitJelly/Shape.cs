namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A mould, and what comes out of it, all in register.</summary>
sealed record Shape(Picture Mould, Drawing Liquid, Drawing Firm, Drawing Clear)
{
    /// <summary>As the stored values count them.</summary>
    public static readonly Shape[] All =
    [
        new(Sweets.JellyMouldBear, Sweets.JellyLiquidBearRed, Sweets.JellyBearRed, Pictures.ClearBear),
        new(Sweets.JellyMouldFlower, Sweets.JellyLiquidFlowerRed, Sweets.JellyFlowerRed, Pictures.ClearFlower),
    ];
}
