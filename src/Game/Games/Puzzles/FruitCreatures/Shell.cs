namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A fruit as a home: its roof comes off along a jagged line.</summary>
sealed record Shell(Picture Whole, Picture Roof, Picture Floor, Picture Inside, Palette Skin)
{
    /// <summary>Who lives in it, with its roof for a hat.</summary>
    public Picture Baby => new Collage($"{Whole.Name}-baby", new(420, 640), (Pictures.Baby.Recoloured(Palette.Shell, Skin), 0, 0, 312), (Roof, 0, 106, 416));

    public static readonly Shell[] All =
    [
        new(Sweets.Orange, Pictures.OrangeTop, Pictures.OrangeBottom, Pictures.OrangeInside, Palette.Butter),
        new(Sweets.Watermelon, Pictures.WatermelonTop, Pictures.WatermelonBottom, Pictures.WatermelonInside, Palette.Coral),
        new(Sweets.Coconut, Pictures.CoconutTop, Pictures.CoconutBottom, Pictures.CoconutInside, Palette.White),
        new(Sweets.Melon, Pictures.MelonTop, Pictures.MelonBottom, Pictures.MelonInside, Palette.Leaf),
        new(Sweets.Pomegranate, Pictures.PomegranateTop, Pictures.PomegranateBottom, Pictures.PomegranateInside, Palette.Pink),
    ];
}
