/*
 * Builds the bear from back to front, a recoloured inside with fruit laid on it and then his body
 * over both, and afterwards only rocks him as one piece.
 */
namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A bear of jelly, just as large as his shadow was. Whole fruit is in him, and where he is bitten it tickles.</summary>
sealed class GreatGummy : Thing
{
    const float Wide = 1080, High = 884;
    static readonly Palette[] flavours = [Palette.Berry, Palette.Leaf, Palette.Honey, Palette.Plum];
    static readonly (Picture Fruit, float X, float Y, float Room)[] sunk =
    [
        (Sweets.KiwiSlice, -194, 268, 125), (Sweets.KiwiSlice, 194, 268, 125), (Sweets.Strawberry, 0, 290, 125), (Sweets.Blueberry, -178, 92, 80), (Sweets.Blueberry, 178, 92, 80),
        (Sweets.OrangeSlice, -100, -85, 175), (Sweets.Raspberry, 95, -85, 160), (Sweets.Cherry, -345, 5, 90), (Sweets.Cherry, 345, 5, 90),
    ];

    public GreatGummy(Game den, int number) : base(den, 0, 95, Layers.Friends - 1)
    {
        var flavour = flavours.InTurn(number);
        var inside = new Crop(this, 0, 0, Wide, High, order: -1);
        _ = new Image(inside, Pictures.InsideTheGummy.Recoloured(Palette.Berry, flavour), width: Wide);
        // The further from his middle, the more a fruit leans: the kiwis at -194 and 194 turn by
        // -24.25 and 24.25, the strawberry at 0 stays upright.
        foreach (var (fruit, x, y, room) in sunk) _ = new Image(inside, fruit, x, y, fruit.WidthIn(room)) { Turn = x / 8 };
        _ = new Image(this, Pictures.GreatGummy.Recoloured(Palette.Berry, flavour), width: Wide);
    }

    /// <summary>
    /// Set afresh from the clock, not added up, so uneven frames can't make him drift beyond 1.5 to
    /// either side.
    /// </summary>
    protected override void Advance(float seconds) => Turn = 1.5f * MathF.Sin(2 * Scene.Clock.Now);
}
