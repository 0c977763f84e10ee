namespace Pipkin.Games.Snacks.Nachos;

/// <summary>What a volcano hurls up that has eaten nothing but chips: cheese runs down over the first mountain, chocolate over the second, and guacamole over the third.</summary>
static class Peaks
{
    // From the summit down, where the sauce is.
    static readonly (float X, float Y)[] spots =
    [
        (-62, 172), (66, 150), (-4, 84), (-140, 44), (134, 38), (-58, -14), (62, -32), (-236, -62), (228, -66), (-142, -92), (150, -112), (-8, -128), (-300, -176), (-176, -212),
        (96, -214), (296, -182),
    ];
    public static readonly Picture[] All =
    [
        Of(Palette.Butter, Pantry.CreamDollop, Vegetables.CherryTomatoHalf, Pictures.Olive, Vegetables.JalapenoRing, Pictures.Chip, Vegetables.OliveBlackRing),
        Of(Palette.Chocolate, Sweets.CreamSwirlWhite, Sweets.Strawberry, Sweets.BananaSlice, Pictures.Chip, Sweets.Raspberry, Sweets.KiwiSlice),
        Of(Palette.Lettuce, Vegetables.CherryTomato, Vegetables.ChiliRedSlice, Pictures.Chip, Vegetables.OnionRing, Vegetables.CherryTomatoHalf, Vegetables.CapsicumYellowSlice),
    ];

    static Picture Of(Palette sauce, Picture top, params Picture[] toppings) => new Collage($"peak with {top.Name}", Pictures.Peak.Size,
    [
        (Pictures.Peak, 0, 0, Pictures.Peak.Size.X), (Pictures.PeakFlow.Recoloured(Palette.Butter, sauce), 0, 0, Pictures.Peak.Size.X),
        .. spots.Select((spot, i) => (toppings[i % toppings.Length], spot.X, spot.Y, toppings[i % toppings.Length].WidthIn(104))), (top, 0, 264, top.WidthIn(190, 130)),
    ]);
}
