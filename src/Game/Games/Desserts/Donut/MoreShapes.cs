/*
 * Adds three donut shapes and their icing colours to the common ones, each derived from the round
 * shape.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>What else a donut can be here.</summary>
static class MoreShapes
{
    /// <summary>Of icings.</summary>
    public static readonly Palette[] Colours = [Palette.White, Palette.Pink, Palette.Sky, Palette.Chocolate, Palette.Butter];

    /// <summary>
    /// Stays below Colours: static initializers run in textual order, and Of reads Colours.
    /// </summary>
    public static DonutShape[] All { get; } =
    [
        Of(Pictures.FlowerCutter, Pictures.Flower, Pictures.FlowerIcing),
        Of(Pictures.BearCutter, Pictures.Bear, Pictures.BearIcing),
        Of(Pictures.SquareCutter, Pictures.Square, Pictures.SquareIcing),
    ];

    /// <summary>
    /// A copy made by with doesn't rerun initializers, so pictures derived from Raw are given anew.
    /// </summary>
    static DonutShape Of(Picture cutter, Drawing raw, Drawing icing) => DonutShape.All[0] with
    {
        Cutter = cutter,
        Raw = raw,
        Golden = raw.Recoloured(Palette.Cream, Palette.Crust),
        Dark = raw.Recoloured(Palette.Cream, Palette.Chocolate),
        Icings = [.. Colours.Select(colour => icing.Recoloured(Palette.Pink, colour))],
    };
}
