/*
 * Pairs four fruits with a scoop and a colour.
 */
namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A fruit, and the ice cream that it makes.</summary>
sealed record Flavour(Picture Fruit, Picture Scoop, Palette Colour)
{
    /// <summary>
    /// The kiwi takes the pistachio scoop as it is, where FruitIce recolours a vanilla one.
    /// </summary>
    public static readonly Flavour[] All =
    [
        new(Sweets.Strawberry, Sweets.IceCreamScoopStrawberry, Palette.Pink), new(Sweets.Mango, Sweets.IceCreamScoopOrange, Palette.Orange),
        new(Sweets.KiwiHalf, Sweets.IceCreamScoopPistachio, Palette.Lettuce), new(Sweets.BlueberryHeap, Sweets.IceCreamScoopBlueberry, Palette.Plum),
    ];
}
