namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>So many pancakes on each other that they bulge like a beehive.</summary>
static class Beehive
{
    static readonly float[] rings = [440, 500, 525, 525, 505, 470, 415, 335, 230];       // how wide they are, from below
    static readonly float[] aside = [0, 6, -8, 12, -5, 9, -10, 4, 0];      // nobody stacks so many quite straight
    static readonly Picture pancake = Sweets.PancakeBaked.Recoloured(Palette.Cream, Palette.Crust), glazed = Sweets.PancakeBaked.Recoloured(Palette.Cream, Palette.Honey);

    /// <summary>So wide is the honey that runs down over it.</summary>
    public const float Cap = 420;
    public const float Wide = 560;
    /// <summary>Where it stands on its dish.</summary>
    public static readonly Vector2 Middle = new(0, 180);
    public static readonly Picture Plain = Build("sweets/beehive", pancake);
    public static readonly Picture Honeyed = Build("sweets/beehive with honey", glazed, (Pictures.Honey, 0, -46, 505), (Pictures.Honey, 0, 41, Cap));

    static Collage Build(string name, Picture pancake, params (Picture, float, float, float)[] honey)
    {
        List<(Picture, float, float, float)> parts = [];
        var y = -155f;
        foreach (var (below, ring, x) in rings.Prepend(rings[0]).Zip(rings, aside))
            parts.Add((pancake, x, y += 0.043f * below + 0.023f * ring, ring));
        return new(name, new(Wide, Wide), [.. parts, .. honey]);
    }
}
