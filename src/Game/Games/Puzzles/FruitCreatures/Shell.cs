namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>What somebody wears, and where, seen from his middle.</summary>
readonly record struct Piece(Picture Look, Vector2 Place, float Room, float Turn, int Order);

/// <summary>
/// A fruit as a home: its roof comes off along a jagged line. Who lives in it is of its flesh, answers each knock in his own way, lays his own table, and gets ears, curls
/// and a nose that suit him.
/// </summary>
sealed record Shell(Picture Whole, Picture Roof, Picture Floor, Picture Inside, Picture Flesh, Picture Boat, Palette Skin, Palette Wall, Func<Baby, int, Task> Answer,
    Picture[] Feast, (Picture Ear, Picture Curl, Picture Nose) Dress)
{
    public Picture Awake { get; } = new Collage($"{Whole.Name}-awake", Flesh, Pictures.BabyFace);
    public Picture Happy { get; } = new Collage($"{Whole.Name}-happy", Flesh, Pictures.BabyLaugh);

    /// <summary>Who lives in it, with its roof for a hat.</summary>
    public Picture Baby => new Collage($"{Whole.Name}-baby", new(420, 640), (Awake, 0, 0, 312), (Roof, 0, 106, 416));

    /// <summary>What friends bring him, one after the other.</summary>
    public Piece[][] Costume { get; } =
    [
        [new(Dress.Ear, new(-165, 190), 185, 205, -1), new(Dress.Ear, new(165, 190), 185, 155, -1)],
        [new(Dress.Curl, new(-105, 165), 185, 20, 1), new(Dress.Curl, new(105, 165), 185, -20, 1), new(Dress.Curl, new(0, 195), 195, 0, 1)],
        [new(Dress.Nose, new(0, -48), 112, 0, 2)],
    ];

    /// <summary>The same, under a hat.</summary>
    public Piece[] Portrait =>
    [
        new(Dress.Ear, new(-150, 78), 105, 250, -1), new(Dress.Ear, new(150, 78), 105, 110, -1),
        new(Dress.Curl, new(-80, 78), 92, 20, 1), new(Dress.Curl, new(80, 78), 92, -20, 1), new(Dress.Curl, new(0, 92), 92, 0, 1), new(Dress.Nose, new(0, -30), 68, 0, 2),
    ];

    public static readonly Shell[] All =
    [
        new(Sweets.Orange, Pictures.OrangeTop, Pictures.OrangeBottom, Pictures.OrangeInside, Pictures.OrangeFlesh, Pictures.OrangeBoat, Palette.Orange, Palette.Pistachio,
            static (baby, times) => baby.KnockBack(times), [Sweets.Pineapple, Sweets.GrapesPurple, Sweets.Strawberry, Sweets.Banana],
            (Sweets.Strawberry, Sweets.GrapesPurple, Vegetables.CherryTomato)),
        new(Sweets.Watermelon, Pictures.WatermelonTop, Pictures.WatermelonBottom, Pictures.WatermelonInside, Pictures.WatermelonFlesh, Pictures.WatermelonBoat,
            Palette.Coral, Palette.Leaf, static (baby, times) => baby.Roll(times), [Sweets.CakeTwoTierPink, Sweets.JellyDomeRed, Sweets.MacaronGreen, Sweets.PopsicleGreen],
            (Sweets.Pear, Sweets.IceCreamScoopLemon, Sweets.Blueberry)),
        new(Sweets.Coconut, Pictures.CoconutTop, Pictures.CoconutBottom, Pictures.CoconutInside, Pictures.CoconutFlesh, Pictures.CoconutBoat, Palette.White, Palette.Sky,
            static (baby, times) => baby.Leap(times), [Mains.Burger, Sweets.Pancakes, Vegetables.CherryTomato, Sweets.PopsicleRed],
            (Sweets.KiwiSlice, Sweets.Cherries, Sweets.Raspberry)),
        new(Sweets.Melon, Pictures.MelonTop, Pictures.MelonBottom, Pictures.MelonInside, Pictures.MelonFlesh, Pictures.MelonBoat, Palette.Leaf, Palette.Butter,
            static (baby, times) => baby.Swell(times), [Sweets.MuffinBlueberry, Sweets.DonutRingPink, Sweets.MacaronPurple, Sweets.CandyLollipop],
            (Sweets.OrangeSlice, Sweets.Raspberry, Sweets.Cherry)),
        new(Sweets.Pomegranate, Pictures.PomegranateTop, Pictures.PomegranateBottom, Pictures.PomegranateInside, Pictures.PomegranateFlesh, Pictures.PomegranateBoat,
            Palette.Pink, Palette.Sky, static (baby, times) => baby.Sneeze(times), [Sweets.Pineapple, Sweets.Waffle, Sweets.Cherries, Sweets.Pear],
            (Sweets.Banana, Sweets.IceCreamScoopMint, Sweets.Strawberry)),
    ];
}
