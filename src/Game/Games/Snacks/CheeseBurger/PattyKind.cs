namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>What a burger can be made of, from raw to golden, and seen from its edge.</summary>
sealed record PattyKind(Picture Raw, Picture Half, Picture Cooked, Picture Edge)
{
    public static readonly PattyKind[] All =
    [
        new(Mains.PattyBeef, Mains.PattyBeefHalf, Mains.PattyBeefCooked, Mains.LayerPatty),
        new(Mains.PattyChicken, Mains.PattyChickenHalf, Mains.PattyChickenCooked, Mains.LayerPattyChicken),
        new(Mains.PattyVeggie, Mains.PattyVeggieHalf, Mains.PattyVeggieCooked, Mains.LayerPattyVeggie),
    ];
}
