namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Whatever there is to choose from hangs before a mirror: on a board a cat couldn't see herself.</summary>
static class Boudoir
{
    const float Glass = 200, Apart = 188, Ribbon = 65;           // so much higher than the glass is the middle of its picture

    public static Vector2 Place { get; } = new(-190, 450);

    public static TabsLook HandMirrors { get; } = new(Pictures.HandMirror, 140, new(-862, 0), new(-1150, 0), [new(0, 200), new(14, -40), new(-6, -280)],
        Mirrors) { Noise = Effects.GlassRing };

    /// <summary>Sauce is drizzled: its bottle is moved over the bonbons.</summary>
    public static TrayLook Bottles { get; } = Mirrors(5) with { IsSpread = true };

    static TrayLook Mirrors(int count)
    {
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Apart, i % 2 == 0 ? -50 : -95))];
        var picture = new Collage($"{count} mirrors", new(count * Apart + 20, 420), [.. places.Select(static place => (Pictures.LookingGlass, place.X, place.Y + Ribbon, Glass))]);
        return new(picture, picture.Size.X, Place, Place + new Vector2(0, 450), Size: 112, places);
    }
}
