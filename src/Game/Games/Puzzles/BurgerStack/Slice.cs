/*
 * Three fixed tables of burger layers, each entry pairing the picture of a topping lying ready
 * with its side view and the voice that names it.
 */
namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>What goes on the burger: as it lies ready, seen from above, and as it looks from the side once it lies there.</summary>
sealed record Slice(Picture Ready, Picture Layer, Sound Name)
{
    /// <summary>
    /// Both pictures have the same type, so swapping them still compiles: ready view first, side
    /// view second.
    /// </summary>
    public static readonly Slice[] Vegetables =
    [
        new(Art.Vegetables.LettuceLeaf, Mains.LayerLettuce, Voices.Lettuce),
        new(Art.Vegetables.TomatoSlice, Mains.LayerTomato, Voices.Tomato),
        new(Art.Vegetables.CucumberSlice, Mains.LayerCucumber, Voices.Cucumber),
        new(Art.Vegetables.OnionSlice, Mains.LayerOnion, Voices.Onion),
        new(Art.Vegetables.MushroomSlice, Mains.LayerMushroom, Voices.Mushroom),
    ];
    /// <summary>
    /// Grouped apart from the source of the art: the avocado comes from the vegetables, yet is
    /// listed here.
    /// </summary>
    public static readonly Slice[] Soft =
    [
        new(Pantry.KetchupBottle, Mains.LayerSauce, Voices.Ketchup),
        new(Pantry.MustardBottle, Mains.LayerMustard, Voices.Mustard),
        new(Pantry.CheeseWedge, Mains.LayerCheese, Voices.Cheese),
        new(Pantry.EggFried, Mains.LayerEgg, Voices.Egg),
        new(Pantry.MayonnaiseBottle, Mains.LayerMayo, Voices.Mayonnaise),
        new(Art.Vegetables.AvocadoHalfPitted, Mains.LayerAvocado, Voices.Avocado),
    ];
    /// <summary>
    /// Beef and veggie patty share one voice, so the sound alone doesn't tell which slice it is.
    /// </summary>
    public static readonly Slice[] Meat =
    [
        new(Mains.PattyBeefCooked, Mains.LayerPatty, Voices.Patty),
        new(Mains.PattyChickenCooked, Mains.LayerPattyChicken, Voices.Chicken),
        new(Mains.BaconFried, Mains.LayerBacon.Recoloured(Palette.MeatRaw, Palette.MeatCooked), Voices.Bacon),
        new(Mains.HamSlice, Mains.LayerHam, Voices.Ham),
        new(Mains.PattyVeggie, Mains.LayerPattyVeggie, Voices.Patty),
    ];
}
