namespace Pipkin.Games.Snacks.Nachos;

/// <summary>What a volcano hurls up that has eaten nothing but chips: a mountain under cheese. Then it remembers that it stands on an island: a pineapple, and a palm.</summary>
static class Peaks
{
    // From the summit down, where the sauce is.
    static readonly (float X, float Y)[] spots =
    [
        (-62, 172), (66, 150), (-4, 84), (-140, 44), (134, 38), (-58, -14), (62, -32), (-236, -62), (228, -66), (-142, -92), (150, -112), (-8, -128), (-300, -176), (-176, -212),
        (96, -214), (296, -182),
    ];
    static readonly Picture[] toppings = [Vegetables.CherryTomatoHalf, Pictures.Olive, Vegetables.JalapenoRing, Pictures.Chip, Vegetables.OliveBlackRing];
    public static readonly Picture[] All =
    [
        new Collage("peak", Pictures.Peak.Size,
        [
            (Pictures.Peak, 0, 0, Pictures.Peak.Size.X), (Pictures.PeakFlow, 0, 0, Pictures.Peak.Size.X),
            .. spots.Select(static (spot, i) => (toppings[i % toppings.Length], spot.X, spot.Y, toppings[i % toppings.Length].WidthIn(104))),
            (Pantry.CreamDollop, 0, 264, Pantry.CreamDollop.WidthIn(190, 130)),
        ]),
        Pictures.Pineapple, Pictures.PalmOfChips,
    ];
}
