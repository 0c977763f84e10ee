namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>Burgers under a moon, as high as the sky. The next one is of another kind.</summary>
static class Moons
{
    const float Wide = 800, Thick = 52;
    public static readonly Picture[] All =
    [
        Of("moon burger", Pictures.MoonBun, Mains.LayerLettuce, Mains.LayerPatty, Mains.LayerCheese, Pictures.LayerTomatoHearts, Pictures.LayerOnionFlowers, Mains.LayerCheese),
        Of("blue moon burger", Pictures.MoonBun.Recoloured(Palette.Butter, Palette.Sky),
            Mains.LayerLettuce, Mains.LayerPattyChicken, Mains.LayerCheese, Mains.LayerBacon, Pictures.LayerCucumberStars, Mains.LayerEgg),
    ];

    /// <param name="layers">From below.</param>
    static Collage Of(string name, Picture top, params Picture[] layers) => new(name, new(900, 780),
        [(Pictures.BunToasted, 0, -270, Wide), .. layers.Select(static (layer, i) => (layer, 0f, -205 + Thick * i, Wide)), (top, 0, -50 + Thick * layers.Length, Wide)]);
}
