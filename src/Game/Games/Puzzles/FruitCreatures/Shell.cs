namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A fruit as a home: its roof comes off along a jagged line.</summary>
sealed record Shell(Picture Whole, Picture Roof, Picture Floor, Picture Inside, Palette Skin)
{
    public static readonly Shell[] All =
    [
        new(Sweets.Orange, Pictures.OrangeTop, Pictures.OrangeBottom, Pictures.OrangeInside, Palette.Butter),
        new(Sweets.Watermelon, Pictures.WatermelonTop, Pictures.WatermelonBottom, Pictures.WatermelonInside, Palette.Coral),
        new(Sweets.Coconut, Pictures.CoconutTop, Pictures.CoconutBottom, Pictures.CoconutInside, Palette.White),
        new(Sweets.Melon, Pictures.MelonTop, Pictures.MelonBottom, Pictures.MelonInside, Palette.Leaf),
        new(Sweets.Pomegranate, Pictures.PomegranateTop, Pictures.PomegranateBottom, Pictures.PomegranateInside, Palette.Pink),
    ];
}
