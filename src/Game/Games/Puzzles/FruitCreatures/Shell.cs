namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>A fruit as a home: its roof comes off along a jagged line. It answers each knock in its own way, and lays its own table.</summary>
sealed record Shell(Picture Whole, Picture Roof, Picture Floor, Picture Inside, Palette Skin, Palette Wall, Func<Baby, int, Task> Answer, Picture[] Feast)
{
    /// <summary>Who lives in it, with its roof for a hat.</summary>
    public Picture Baby => new Collage($"{Whole.Name}-baby", new(420, 640), (Pictures.Baby.Recoloured(Palette.Shell, Skin), 0, 0, 312), (Roof, 0, 106, 416));

    public static readonly Shell[] All =
    [
        new(Sweets.Orange, Pictures.OrangeTop, Pictures.OrangeBottom, Pictures.OrangeInside, Palette.Orange, Palette.Pistachio,
            static (baby, times) => baby.KnockBack(times), [Sweets.Pineapple, Sweets.GrapesPurple, Sweets.Strawberry, Sweets.Banana]),
        new(Sweets.Watermelon, Pictures.WatermelonTop, Pictures.WatermelonBottom, Pictures.WatermelonInside, Palette.Coral, Palette.Leaf,
            static (baby, times) => baby.Roll(times), [Sweets.CakeTwoTierPink, Sweets.JellyDomeRed, Sweets.MacaronGreen, Sweets.PopsicleGreen]),
        new(Sweets.Coconut, Pictures.CoconutTop, Pictures.CoconutBottom, Pictures.CoconutInside, Palette.White, Palette.Sky,
            static (baby, times) => baby.Leap(times), [Mains.Burger, Sweets.Pancakes, Vegetables.CherryTomato, Sweets.PopsicleRed]),
        new(Sweets.Melon, Pictures.MelonTop, Pictures.MelonBottom, Pictures.MelonInside, Palette.Leaf, Palette.Butter,
            static (baby, times) => baby.Swell(times), [Sweets.MuffinBlueberry, Sweets.DonutRingPink, Sweets.MacaronPurple, Sweets.CandyLollipop]),
        new(Sweets.Pomegranate, Pictures.PomegranateTop, Pictures.PomegranateBottom, Pictures.PomegranateInside, Palette.Pink, Palette.Sky,
            static (baby, times) => baby.Sneeze(times), [Sweets.Pineapple, Sweets.Waffle, Sweets.Cherries, Sweets.Pear]),
    ];
}
