namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>What can be put on the pancakes: on its shelf, and as it comes to lie on the stack.</summary>
sealed record Decoration(Picture Choice, params Picture[] Placed);

/// <summary>One kind of decoration. The keys tell in the stored values that one of it is on the pancakes.</summary>
sealed record Category(Picture Icon, Decoration[] Choices, params (string Name, int Value)[] Keys)
{
    public static readonly Category Syrup = new(Pantry.MapleSyrup,
    [
        new(Pantry.MapleSyrupOpen, Pictures.Syrup),
        new(Pantry.HoneyJarOpen, Pictures.Syrup.Recoloured(Palette.Crust, Palette.Honey)),
        new(Pantry.ChocolateSauceBottle, Pictures.Syrup.Recoloured(Palette.Crust, Palette.Chocolate)),
        new(Pantry.SyrupStrawberryOpen, Pictures.Syrup.Recoloured(Palette.Crust, Palette.Berry)),
        new(Pantry.SyrupBlueberryOpen, Pictures.Syrup.Recoloured(Palette.Crust, Palette.Plum)),
        new(Pantry.SyrupKiwiOpen, Pictures.Syrup.Recoloured(Palette.Crust, Palette.Leaf)),
    ], ("Syrup", 1));

    public static readonly Category Cream = new(Sweets.CreamSwirlWhite,
        [.. new Picture[] { Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlYellow, Sweets.CreamSwirlBlue, Sweets.IceCreamScoopVanilla }.Select(Same)],
        ("Cream1", 1), ("Cream2", 1));

    public static readonly Category Fruit = new(Sweets.Strawberry,
        [.. new Picture[] { Sweets.StrawberryHeap, Sweets.BlueberryHeap, Sweets.RaspberryHeap, Sweets.CherryHeap, Sweets.GrapesHeap, Sweets.BananaChopped }.Select(Same)],
        ("Fruit", 1));

    public static readonly Category Sprinkles = new(Pantry.SprinklesJar,
    [
        new(Pantry.SprinklesBowl, Pictures.Sprinkles),
        new(Pantry.SugarBowl, Sweets.PancakeSugar),
        new(Pantry.ChocolateChips, Pictures.ChocolateChips),
        new(Sweets.CandyHeartRed, Pictures.Hearts),
    ], ("Sprinkle", 1));

    public static readonly Category DoubleTopping = new(Sweets.WaferRoll,
        [.. new Picture[] { Sweets.WaferRoll, Sweets.CandyCane, Sweets.FlagRed, Sweets.CandlePink, Sweets.PaperUmbrellaTeal }.Select(stick => new Decoration(stick, stick, stick))],
        ("Topping2", 2), ("Topping1", 1));

    public static readonly Category SingleTopping = new(Sweets.Cherry,
        [.. new Picture[] { Sweets.Cherries, Sweets.CakeTopperStar, Sweets.CakeTopperHeart, Sweets.MacaronPink, Sweets.CookieHeartIcingPink, Sweets.SugarFlowerPurple }.Select(Same)],
        ("Topping3", 1));

    public static readonly Category[] All = [Syrup, Cream, Fruit, Sprinkles, DoubleTopping, SingleTopping];

    static Decoration Same(Picture picture) => new(picture, picture);
}
