namespace Pipkin.Games.Desserts;

/// <summary>What is strewn in four colours comes in each of them by itself, too.</summary>
static class SprinkleColours
{
    static readonly Palette[] all = [Palette.Pink, Palette.Butter, Palette.Sky, Palette.Leaf];

    public static Drawing[] Of(Drawing mixed) => [mixed, .. all.Select(colour => all.Aggregate(mixed, (strewn, other) => strewn.Recoloured(other, colour)))];
}
