namespace Pipkin.Games.Desserts;

/// <summary>A shape with its hole: how it is cut and fried, and what can be drawn over it in register.</summary>
sealed record DonutShape(Picture Cutter, Drawing Raw, Picture Golden, Picture Dark, Drawing[] Icings, Drawing Sprinkles)
{
    public static readonly DonutShape[] All =
    [
        new(Vessels.CookieCutterRound, Sweets.DonutRingRaw, Sweets.DonutRingPlain, Sweets.DonutRingChocolate,
            [Sweets.DonutIcingRingWhite, Sweets.DonutIcingRingPink, Sweets.DonutIcingRingBlue, Sweets.DonutIcingRingChocolate, Sweets.DonutIcingRingYellow],
            Sweets.DonutSprinklesRing),
        new(Vessels.CookieCutterHeart, Sweets.DonutHeartRaw, Sweets.DonutHeartPlain, Sweets.DonutHeartChocolate,
            [Sweets.DonutIcingHeartWhite, Sweets.DonutIcingHeartPink, Sweets.DonutIcingHeartBlue, Sweets.DonutIcingHeartChocolate, Sweets.DonutIcingHeartYellow],
            Sweets.DonutSprinklesHeart),
        new(Vessels.CookieCutterStar, Sweets.DonutStarRaw, Sweets.DonutStarPlain, Sweets.DonutStarChocolate,
            [Sweets.DonutIcingStarWhite, Sweets.DonutIcingStarPink, Sweets.DonutIcingStarBlue, Sweets.DonutIcingStarChocolate, Sweets.DonutIcingStarYellow],
            Sweets.DonutSprinklesStar),
    ];

    /// <summary>All of them, cut from dough of this colour.</summary>
    public static DonutShape[] Of(Palette dough) => [.. All.Select(shape => shape with { Raw = shape.Raw.Recoloured(Palette.Cream, dough) })];
}
