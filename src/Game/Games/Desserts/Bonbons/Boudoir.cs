namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Whatever there is to choose from hangs round the great mirror, each before a small one: on a board a cat couldn't see herself.</summary>
static class Boudoir
{
    const float Glass = 235, Ribbon = 77;                 // so much higher than the glass is the middle of its picture

    static readonly Vector2 middle = new(0, 30), frame = new(605, 355);

    public static TabsLook HandMirrors { get; } = new(Pictures.HandMirror, 168, new(-770, -345), new(-770, -800), [new(-100, 0), new(50, -10), new(200, 0)],
        Mirrors) { Noise = Effects.GlassRing };

    /// <summary>Sauce is drizzled: its bottle is moved over the bonbons.</summary>
    public static TrayLook Bottles { get; } = Mirrors(5) with { IsSpread = true };

    static TrayLook Mirrors(int count)
    {
        // On both sides of her face.
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => frame * new Vector2(i % 2 == 0 ? -1 : 1, 1) * Turned(0.62f + i / 2 * 0.6f))];
        var picture = new Collage($"{count} mirrors", 2 * frame + new Vector2(300, 420),
            [.. places.Select(static place => (Pictures.LookingGlass, place.X, place.Y + Ribbon, Glass))]);
        return new(picture, picture.Size.X, middle, middle + new Vector2(0, 900), Size: 144, places);

        static Vector2 Turned(float angle) => new(MathF.Sin(angle), MathF.Cos(angle));
    }
}
