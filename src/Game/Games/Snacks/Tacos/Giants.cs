namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Tacos as the large one likes them: with everything, and then one for dessert.</summary>
static class Giants
{
    static readonly Vector2 size = new(1000, 790);
    const float Low = -70;                           // the shell leaves room above it
    public static readonly Picture[] All =
    [
        Of(Pictures.ShellBack, Pictures.ShellFront,
        [
            .. Row(Vegetables.LettuceShredded, 360, 160, -130, 130), .. Row(Mains.MincedMeatCooked, 300, 165, 0), .. Row(Vegetables.CherryTomatoHalf, 140, 205, -150, 140),
            .. Row(Vegetables.JalapenoRing, 120, 205, -40), .. Row(Vegetables.LettuceShredded, 350, 60, -340, -190, 0, 190, 340),
            .. Row(Mains.MincedMeatCooked, 330, 5, -255, 0, 255),
            .. Row(Vegetables.CherryTomatoHalf, 135, 92, -300, -105, 120), .. Row(Vegetables.JalapenoRing, 120, 84, -205, 20, 320), .. Row(Vegetables.OliveBlackRing, 90, 112, 222),
            .. Row(Pantry.CreamDollop, 200, 262, 30), .. Row(Pantry.CheeseGrated, 230, -5, -330, -130, 110, 320),
        ]),
        Of(Pictures.ShellBack.Recoloured(Palette.Honey, Palette.Cocoa), Pictures.ShellFront.Recoloured(Palette.Honey, Palette.Cocoa).Recoloured(Palette.Butter, Palette.Chocolate),
        [
            .. Row(Sweets.WaferRoll, 62, 205, -130, 130), .. Row(Sweets.IceCreamScoopMint, 280, 55, -325, 325), .. Row(Sweets.IceCreamScoopStrawberry, 300, 60, -170),
            .. Row(Sweets.IceCreamScoopVanilla, 300, 60, 170), .. Row(Sweets.IceCreamScoopChocolate, 320, 70, 0), .. Row(Sweets.CreamSwirlWhite, 170, 215, 0),
            .. Row(Sweets.Strawberry, 115, 15, -255, -85, 90, 260),
        ]),
    ];

    /// <summary>So high over the edge of the shell, which is round.</summary>
    static IEnumerable<(Picture, float, float, float)> Row(Picture food, float width, float above, params float[] places) =>
        places.Select(x => (food, x, Low + 116 - 0.00125f * x * x + above, width));

    static Picture Of(Picture back, Picture front, (Picture, float, float, float)[] filling) =>
        new Collage($"giant {front.Name}", size, [(back, 0, Low, size.X), .. filling, (front, 0, Low, size.X)]);
}
