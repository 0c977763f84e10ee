namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Tacos as the large one likes them: with everything, then one for dessert, and one full of others.</summary>
static class Giants
{
    static readonly Vector2 size = new(1000, 790);
    const float Low = -70;                           // the shell leaves room above it
    static readonly Picture hearty = Of(Pictures.ShellBack, Pictures.ShellFront,
    [
        .. Row(Vegetables.LettuceShredded, 360, 160, -130, 130), .. Row(Mains.MincedMeatCooked, 300, 165, 0), .. Row(Vegetables.CherryTomatoHalf, 140, 205, -150, 140),
        .. Row(Vegetables.JalapenoRing, 120, 205, -40), .. Row(Vegetables.LettuceShredded, 350, 60, -340, -190, 0, 190, 340),
        .. Row(Mains.MincedMeatCooked, 330, 5, -255, 0, 255),
        .. Row(Vegetables.CherryTomatoHalf, 135, 92, -300, -105, 120), .. Row(Vegetables.JalapenoRing, 120, 84, -205, 20, 320), .. Row(Vegetables.OliveBlackRing, 90, 112, 222),
        .. Row(Pantry.CreamDollop, 200, 262, 30), .. Row(Pantry.CheeseGrated, 230, -5, -330, -130, 110, 320),
    ], []);

    public static readonly Picture[] All =
    [
        hearty,
        Of(Pictures.ShellBack.Recoloured(Palette.Honey, Palette.Pink), Pictures.ShellFront.Recoloured(Palette.Honey, Palette.Pink).Recoloured(Palette.Butter, Palette.Chocolate),
        [
            .. Row(Sweets.WaferRoll, 62, 205, -130, 130), .. Row(Sweets.IceCreamScoopMint, 280, 55, -325, 325), .. Row(Sweets.IceCreamScoopStrawberry, 300, 60, -170),
            .. Row(Sweets.IceCreamScoopVanilla, 300, 60, 170), .. Row(Sweets.IceCreamScoopChocolate, 320, 70, 0), .. Row(Sweets.CreamSwirlWhite, 170, 215, 0),
        ],
        // However much is eaten from above, some of it is left before the shell.
        [
            .. Row(Sweets.CreamSwirlWhite, 170, -235, -330, -110, 110, 330), .. Row(Sweets.Strawberry, 125, -235, -220, 0, 220),
            .. Row(Sweets.Strawberry, 115, 10, -255, -85, 90, 260),
        ]),
        // And what does a taco have in its own taco? Tacos.
        Of(Pictures.ShellBack.Recoloured(Palette.Honey, Palette.Leaf), Pictures.ShellFront.Recoloured(Palette.Honey, Palette.Leaf),
            [.. Row(hearty, 360, 165, -210, 210, 0), .. Row(Vegetables.LettuceShredded, 330, 20, -330, -110, 110, 330), .. Row(hearty, 330, 45, -325, 325, -110, 110)],
            [.. Row(Vegetables.CherryTomatoHalf, 130, -235, -300, -100, 100, 300)]),
    ];

    /// <summary>So high over the edge of the shell, which is round.</summary>
    static IEnumerable<(Picture, float, float, float)> Row(Picture food, float width, float above, params float[] places) =>
        places.Select(x => (food, x, Low + 116 - 0.00125f * x * x + above, width));

    /// <param name="before">What sticks on its front.</param>
    static Picture Of(Picture back, Picture front, (Picture, float, float, float)[] filling, (Picture, float, float, float)[] before) =>
        new Collage($"giant {front.Name}", size, [(back, 0, Low, size.X), .. filling, (front, 0, Low, size.X), .. before]);
}
