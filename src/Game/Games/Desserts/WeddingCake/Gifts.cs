namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Whoever comes to the wedding brings what there is to choose from in a way of its own, and a bell leads to each kind.</summary>
static class Gifts
{
    const float Middle = -112.5f;                    // of the arch's bow, seen from the middle of the picture

    public static TabsLook Bells { get; } = new(Pictures.Bell, 140, new(868, 0), new(868, 900), [new(0, 420), new(0, 240), new(0, 60), new(0, -120)],
        static count => Baskets(count)) { Noise = Effects.Chime };

    /// <summary>Doves bring cream.</summary>
    public static TrayLook Doves { get; } = TrayLook.Held(Pictures.Dove, 168, 6, y: -116, size: 104, open: new(0, 448)) with { Sway = 1.5f, IsSpread = true };

    /// <summary>On a stand with three plates there is cream, too.</summary>
    public static TrayLook Tower { get; } = OnTable(Pictures.CakeTower, 470, size: 100,
        (-140, -104), (0, -112), (140, -104), (-76, 42), (76, 42), (0, 170)) with { IsSpread = true };

    /// <summary>Pearls lie in a jewel box.</summary>
    public static TrayLook Jewels { get; } = OnTable(Pictures.JewelBox, 560, size: 104, (-130, 94), (0, 94), (130, 94), (-140, -18), (0, -18), (140, -18));

    /// <summary>Roses grow on an arch.</summary>
    public static TrayLook Arch { get; } = new(Pictures.RoseArch, 850, new(0, 202), new(0, 1002), Size: 136,
        [.. Enumerable.Range(0, 6).Select(static i => MathF.SinCos(MathF.PI * (1 - i / 5f))).Select(static way => new Vector2(345 * way.Cos, Middle + 345 * way.Sin))]);

    /// <summary>Candles stand on a chandelier.</summary>
    public static TrayLook Chandelier { get; } = new(Pictures.Chandelier, 900, new(0, 367), new(0, 1000), Size: 132,
        [.. new[] { 14, -10, -27, -27, -10, 14 }.Select(static (y, i) => new Vector2(148 * (i - 2.5f), y))]) { Sway = 1.5f };

    /// <summary>Petals are shaken out over the cake.</summary>
    static TrayLook Baskets(int count) => TrayLook.Held(Pictures.Basket, 190, count, y: 16, size: 112, open: new(0, 410)) with { IsSpread = true };

    static TrayLook OnTable(Picture picture, float width, float size, params (float X, float Y)[] places)
    {
        const float x = -640, foot = -440;
        var (wide, high) = (picture.Size.X, picture.Size.Y);
        var y = foot + width * high / wide / 2;
        var standing = new Collage($"{picture.Name} standing", picture.Size, (Interface.Shadow, 0, 24 - high / 2, 0.86f * wide), (picture, 0, 0, wide));
        return new(standing, width, new(x, y), new(x - 800, y), size, [.. places.Select(static place => new Vector2(place.X, place.Y))]);
    }
}
