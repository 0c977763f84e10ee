namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>All that a cat needs before her mirror: on velvet beside it lie lipsticks, powder puffs and jewels.</summary>
static class Boudoir
{
    static readonly Vector2 wall = new(718, 110);

    public static TabsLook HandMirrors { get; } = new(Pictures.HandMirror, 168, new(-770, -345), new(-770, -800), [new(-84, 0), new(66, -10), new(216, 0)],
        Velvet) { Noise = Effects.GlassRing };

    /// <summary>They are led over the lips.</summary>
    public static TrayLook Lipsticks { get; } = Velvet(5) with { IsSpread = true };

    static TrayLook Velvet(int count) => new(Pictures.Vanity, 390, wall, wall + new Vector2(600, 0), count > 3 ? 168 : 195, count > 3
        ? [new(-76, 208), new(76, 208), new(-76, 0), new(76, 0), new(0, -208)] : [new(0, 208), new(0, 0), new(0, -208)]);
}
