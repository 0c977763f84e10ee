namespace Pipkin.Games.Snacks.Waffles;

/// <summary>Ships of waffle that swim in cream, with fruit on deck. The first waits for its sail, and each that follows brings its own.</summary>
static class Galleons
{
    static readonly Vector2 size = new(1570, 1130);
    public static readonly Picture[] All =
    [
        Of("galleon", Pictures.Galleon, [], Sweets.Strawberry, Sweets.KiwiSlice),
        Of("chocolate galleon", Dark(Pictures.Galleon).Recoloured(Palette.Berry, Palette.Honey), [.. Sails(Dark(Pictures.Sail))], Sweets.Raspberry, Sweets.OrangeSlice),
        Of("pink galleon", Pictures.Galleon.Recoloured(Palette.Berry, Palette.Chocolate), [.. Sails(Pictures.Sail)], Sweets.Cherry, Sweets.BananaSlice),
    ];

    static Drawing Dark(Drawing waffle) => waffle.Recoloured(Palette.Butter, Palette.Cocoa).Recoloured(Palette.Crust, Palette.Chocolate);

    static IEnumerable<(Picture, float, float, float)> Sails(Picture sail) => new[] { -420f, 40, 500 }.SelectMany(x => Sailing(sail, x));

    static (Picture, float, float, float)[] Sailing(Picture sail, float x) =>
        [(sail, x, 262, 430), (Sweets.CreamSwirlWhite, x + 25, 175, 125), (Sweets.Strawberry, x + 5, 300, 80), (Sweets.Blueberry, x + 125, 165, 76)];

    /// <summary>Cream and fruit take turns along the deck, which rises to both ends.</summary>
    static Collage Of(string name, Picture hull, (Picture, float, float, float)[] rig, Picture one, Picture other) => new(name, size,
    [
        .. rig,
        .. Enumerable.Range(-4, 9).Select(i => (i % 2 == 0 ? Sweets.CreamSwirlWhite : i % 4 is 1 or -3 ? one : other, 148f * i, 20 + 3.6f * i * i, i % 2 == 0 ? 190f : 120)),
        (hull, 0, -140, size.X),
    ]);
}
