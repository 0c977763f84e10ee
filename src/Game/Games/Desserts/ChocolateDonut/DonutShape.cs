/*
 * Keeps the raw, fried, icing and sprinkle pictures of one outline together, so that layers picked
 * from the same row fit each other.
 */
namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>A shape with its hole, and what can be drawn over it in register.</summary>
sealed record DonutShape(Picture Raw, Picture Fried, Picture[] Icings, Picture Sprinkles)
{
    /// <summary>
    /// Ring, heart, star: Topping picks its sauce drizzle by the stored shape index, so its
    /// drizzles must keep this order. Within each row the icings run white, pink, blue, chocolate,
    /// yellow.
    /// </summary>
    public static readonly DonutShape[] All =
    [
        new(Sweets.DonutRingRaw, Sweets.DonutRingChocolate,
            [Sweets.DonutIcingRingWhite, Sweets.DonutIcingRingPink, Sweets.DonutIcingRingBlue, Sweets.DonutIcingRingChocolate, Sweets.DonutIcingRingYellow],
            Sweets.DonutSprinklesRing),
        new(Sweets.DonutHeartRaw, Sweets.DonutHeartChocolate,
            [Sweets.DonutIcingHeartWhite, Sweets.DonutIcingHeartPink, Sweets.DonutIcingHeartBlue, Sweets.DonutIcingHeartChocolate, Sweets.DonutIcingHeartYellow],
            Sweets.DonutSprinklesHeart),
        new(Sweets.DonutStarRaw, Sweets.DonutStarChocolate,
            [Sweets.DonutIcingStarWhite, Sweets.DonutIcingStarPink, Sweets.DonutIcingStarBlue, Sweets.DonutIcingStarChocolate, Sweets.DonutIcingStarYellow],
            Sweets.DonutSprinklesStar),
    ];
}
