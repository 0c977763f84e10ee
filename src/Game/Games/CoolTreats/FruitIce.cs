/*
 * Ties a fruit to its scoop and colour, and derives from these the pieces that float in the ice
 * cream and a bowl of pulp ready to pour.
 */
namespace Pipkin.Games.CoolTreats;

/// <summary>A fruit, and the ice cream that it makes.</summary>
sealed record FruitIce(Picture Fruit, Picture Scoop, Palette Colour)
{
    /// <summary>
    /// FruitIceCreamGame picks from these by a stored index, so another order changes what a stored
    /// choice means.
    /// </summary>
    public static readonly FruitIce[] All =
    [
        new(Sweets.Strawberry, Sweets.IceCreamScoopStrawberry, Palette.Pink), new(Sweets.Mango, Sweets.IceCreamScoopOrange, Palette.Orange),
        new(Sweets.KiwiHalf, Sweets.IceCreamScoopVanilla.Recoloured(Palette.Cream, Palette.Pistachio), Palette.Lettuce),
        new(Sweets.BlueberryHeap, Sweets.IceCreamScoopBlueberry, Palette.Plum),
    ];

    /// <summary>What swims in it.</summary>
    public Picture Piece => Fruit == Sweets.KiwiHalf ? Sweets.KiwiSlice : Fruit == Sweets.BlueberryHeap ? Sweets.Blueberry : Fruit;

    /// <summary>A small bowl of it, to be poured into another.</summary>
    public Ingredient Pulp
    {
        get
        {
            var (bowl, wide) = (Ware.SmallBowlWhite, Ware.SmallBowlWhite.Back.Size.X);
            // Laid from back to front: the fruit lies on the pulp but behind the front of the
            // bowl. Sizes are parts of the bowl's width.
            var full = new Collage($"pulp of {Fruit.Name}", bowl.Back.Size, (bowl.Back, 0, 0, wide), (bowl.Fill!.Recoloured(Palette.Sky, Colour), 0, 0, wide),
                (Fruit, 0, 0.14f * wide, 0.3f * wide), (bowl.Front, 0, 0, wide));
            return new(full, 360, Voices.PourItIn, Liquid.Thick(Colour)) { Heap = (Sweets.FruitPuree.Recoloured(Palette.Butter, Colour), 0.95f), Emptied = bowl.Whole };
        }
    }
}
