namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Whoever comes to the wedding brings what there is to choose from in a way of its own.</summary>
static class Gifts
{
    static readonly Vector2[] flock = [.. Enumerable.Range(0, 6).Select(static i => new Vector2(i % 2 == 0 ? -108 : 108, 190 - i / 2 * 215 + i % 2 * 36))];
    static readonly Vector2[] baskets = [new(0, 172), new(-112, 0), new(112, 0), new(-112, -172), new(112, -172)];

    /// <summary>Doves bring cream. None flies before the bride.</summary>
    public static TrayLook Doves { get; } = new(new Collage("doves", new(460, 880), [.. flock.Select(static place => (Pictures.Dove, place.X, place.Y + 113, 170f))]), 460,
        new(-655, 0), new(-1400, 300), 112, flock) { Sway = 1.5f };

    /// <summary>On a stand with three plates there is cream, too.</summary>
    public static TrayLook Tower { get; } = OnTable(Pictures.CakeTower, 470, size: 100, (-140, -104), (0, -112), (140, -104), (-76, 42), (76, 42), (0, 170));

    /// <summary>Pearls lie in a jewel box.</summary>
    public static TrayLook Jewels { get; } = OnTable(Pictures.JewelBox, 480, size: 98, (-120, 80), (0, 80), (120, 80), (-125, -28), (0, -28), (125, -28));

    /// <summary>Roses grow on an arch.</summary>
    public static TrayLook Arch { get; } = OnTable(Pictures.RoseArch, 490, size: 106,
        [.. Enumerable.Range(0, 6).Select(static i => MathF.SinCos(MathF.PI * (1 - i / 5f))).Select(static way => (199 * way.Cos, 199 * way.Sin - 65))]);

    /// <summary>Candles burn in a candelabrum.</summary>
    public static TrayLook Candelabrum { get; } = OnTable(Pictures.Candelabrum, 470, size: 128, (-158, 122), (0, 122), (158, 122), (-158, -75), (0, -75), (158, -75));

    /// <summary>Petals are shaken out of baskets over the cake.</summary>
    public static TrayLook Baskets { get; } = OnTable(new Collage("baskets", new(440, 520),
        [.. baskets.Select(static place => (Pictures.Basket, place.X, place.Y, 210f))]), 440, size: 112, [.. baskets.Select(static place => (place.X, place.Y + 16))]);

    static TrayLook OnTable(Picture picture, float width, float size, params (float X, float Y)[] places)
    {
        const float x = -695, foot = -440;
        var (wide, high) = (picture.Size.X, picture.Size.Y);
        var y = foot + width * high / wide / 2;
        var standing = new Collage($"{picture.Name} standing", picture.Size, (Interface.Shadow, 0, 24 - high / 2, 0.86f * wide), (picture, 0, 0, wide));
        return new(standing, width, new(x, y), new(x - 800, y), size, [.. places.Select(static place => new Vector2(place.X, place.Y))]);
    }
}
