namespace Pipkin.Games.Desserts;

/// <summary>A shape with its hole: how it is cut and fried, and what can be drawn over it in register.</summary>
/// <param name="Icing">In pink.</param>
sealed record DonutShape(Picture Cutter, Drawing Raw, Drawing Icing, Drawing Sprinkles)
{
    /// <summary>Of icings.</summary>
    public static readonly Palette[] Colours = [Palette.White, Palette.Pink, Palette.Coral, Palette.Chocolate, Palette.Butter];

    public static readonly DonutShape[] All =
    [
        new(Vessels.CookieCutterRound, Sweets.DonutRingRaw, Sweets.DonutIcingRingPink, Sweets.DonutSprinklesRing),
        new(Vessels.CookieCutterHeart, Sweets.DonutHeartRaw, Sweets.DonutIcingHeartPink, Sweets.DonutSprinklesHeart),
        new(Vessels.CookieCutterStar, Sweets.DonutStarRaw, Sweets.DonutIcingStarPink, Sweets.DonutSprinklesStar),
    ];

    public Picture Golden { get; } = Raw.Recoloured(Palette.Cream, Palette.Crust);
    public Picture Dark { get; } = Raw.Recoloured(Palette.Cream, Palette.Brownie);
    public Drawing[] Icings { get; } = [.. Colours.Select(colour => Icing.Recoloured(Palette.Pink, colour))];

    /// <summary>All of them, cut from dough of this colour.</summary>
    public static DonutShape[] Of(Palette dough) => [.. All.Select(shape => shape with { Raw = shape.Raw.Recoloured(Palette.Cream, dough) })];
}
