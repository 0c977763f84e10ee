namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Ice cream as high as the sky, with a horn and wings of its own. The yeti lives in it, and eats his way out.</summary>
sealed class Tower : Thing
{
    const float Foot = -150, Wide = 760, Unit = Wide / 830;
    static readonly Picture[] scoops =
    [
        Sweets.IceCreamScoopStrawberry, Sweets.IceCreamScoopOrange, Sweets.IceCreamScoopBlueberry, Sweets.IceCreamScoopMint, Sweets.IceCreamScoopChocolate,
        Sweets.IceCreamScoopLemon,
        Sweets.IceCreamScoopCookie,
    ];

    /// <param name="top">What the child has made.</param>
    /// <param name="number">Each has its flavours at another place, and other sauce runs down.</param>
    public Tower(Game game, Picture top, int number) : base(game, 20, Foot + 330 * Unit, order: 2)
    {
        var sauce = number % 2 == 0 ? Sweets.IceCreamSauceStrawberry : Sweets.IceCreamSauceChocolate;
        var look = new Collage($"tower {number} of {top.Name}", new(830, 860),
            (At(0), 0, -185, 335), (At(1), -245, -190, 335), (At(2), 245, -190, 335), (sauce, -245, -135, 270), (sauce, 245, -135, 270),
            (Sweets.Strawberry, -118, -205, 120), (Sweets.KiwiSlice, 122, -215, 125), (Sweets.BlueberryHeap, 0, -255, 130),
            (At(3), -128, -15, 335), (At(4), 128, -15, 335), (sauce, -128, 38, 275), (sauce, 128, 38, 275), (Sweets.OrangeSlice, 0, -65, 130), (Sweets.Raspberry, -250, -70, 95),
            (Sweets.Cherry, 255, -60, 100), (top, 0, 150, 345), (Pictures.Horn, 0, 335, 125), (sauce, 0, 202, 285));
        _ = new Image(new Crop(this, 0, -130 * Unit, 440, 350, order: -2), Pictures.Yeti, 0, -42, 330);
        foreach (var side in new[] { -1, 1 }) _ = new Image(this, Sweets.Waffle, 315 * side * Unit, 25 * Unit, 250, order: -1) { Turn = -25 * side };
        _ = new Image(this, look, width: Wide);

        Picture At(int place) => scoops.InTurn(place + 3 * number);
    }
}
