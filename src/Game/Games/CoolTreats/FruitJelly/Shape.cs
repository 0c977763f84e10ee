namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A hollow in the ice, and what comes out of it, all in register.</summary>
/// <param name="Key">As the stored values call it.</param>
/// <param name="Standing">What is firm and has been set upright, and what it looks like when it is clear.</param>
/// <param name="Crown">How high above its middle sauce lies on it, as a part of its width: it runs into nobody's eyes.</param>
/// <param name="Cap">How wide and high the sauce is on it: over both ears, and not as far as the eyes.</param>
/// <param name="Places">Where sweets look good on it: on top, or on belly, paws and ears, and not in a face.</param>
sealed record Shape(string Key, Sound Name, Picture Hollow, Drawing Liquid, Drawing Firm, Picture Standing, Drawing Clear, float Crown, Vector2 Cap,
    params (float X, float Y)[] Places)
{
    public Drawing? Face { get; private init; }

    public static readonly Shape[] All =
    [
        new("BearSelected", Voices.Bear, Pictures.HollowBear, Sweets.JellyLiquidBearRed, Sweets.JellyBearRed, Pictures.BearStanding, Pictures.ClearBear, 0.345f,
            new(0.97f, 0.46f),
            (0, -70), (-172, -35), (172, -35), (-100, -195), (100, -195), (-112, 222), (112, 222)) { Face = Pictures.BearFace },
        new("FlowerSelected", Voices.Flower, Pictures.HollowFlower, Sweets.JellyLiquidFlowerRed, Sweets.JellyFlowerRed, Pictures.FlowerStanding, Pictures.ClearFlower,
            0.2f, new(0.92f),
            (0, 182), (-98, 168), (98, 168), (-52, 122), (52, 122)),
    ];
}
