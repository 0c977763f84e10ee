namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>What a magician has up his sleeve: a burger under a moon, as high as the sky; one that looks like somebody here; and his hat, of chocolate and full of ice.</summary>
static class Moons
{
    const float Wide = 800, Thick = 52;
    static readonly Vector2 size = new(900, 780);
    public static readonly Picture[] All =
    [
        new Collage("moon burger", size, [.. On(Mains.LayerLettuce, Mains.LayerPatty, Mains.LayerCheese, Pictures.LayerTomatoHearts, Pictures.LayerOnionFlowers, Mains.LayerCheese),
            (Pictures.MoonBun, 0, 262, Wide)]),
        new Collage("rabbit burger", size, [.. On(Mains.LayerLettuce, Mains.LayerPatty, Pictures.LayerTomatoHearts), (Pictures.BunRabbit, 0, 104, Wide)]),
        new Collage("chocolate hat", size, (Pictures.HatOfChocolate, 0, 0, 870)),
    ];

    /// <param name="layers">From below.</param>
    static (Picture, float, float, float)[] On(params Picture[] layers) =>
        [(Pictures.BunToasted, 0, -270, Wide), .. layers.Select(static (layer, i) => (layer, 0f, -205 + Thick * i, Wide))];
}
