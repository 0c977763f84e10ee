namespace Pipkin.Games.Desserts;

/// <summary>What is strewn in four colours comes in each of them by itself, too.</summary>
static class SprinkleColours
{
    public static readonly Palette[] All = [Palette.Pink, Palette.Butter, Palette.Sky, Palette.Leaf];

    /// <summary>With all of them mixed.</summary>
    public static int Count => All.Length + 1;

    public static Drawing[] Of(Drawing mixed) => [mixed, .. All.Select(colour => All.Aggregate(mixed, (strewn, other) => strewn.Recoloured(other, colour)))];
}
