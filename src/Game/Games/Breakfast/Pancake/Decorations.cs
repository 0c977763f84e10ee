namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>What can be put on the pancakes: on its shelf, and as it comes to lie on the stack.</summary>
sealed record Decoration(Picture Choice, params Picture[] Placed)
{
    /// <summary>How it lies on a slice of them, if not as on the whole.</summary>
    public Picture OnSlice { get; init; } = Placed[0];
    /// <summary>How it runs out of its bottle.</summary>
    public Liquid? Liquid { get; init; }
}

/// <summary>One kind of decoration. The keys tell in the stored values that one of it is on the pancakes.</summary>
sealed record Category(Picture Icon, Decoration[] Choices, params (string Name, int Value)[] Keys)
{
    /// <summary>Where it lies, from the middle of the pancakes' face, and how wide. Without a width it stands upright.</summary>
    public (float X, float Y, float Width) Place { get; init; }

    public static readonly Category Syrup = new(Pantry.MapleSyrup, [.. Sauce.Sweet.Select(static sauce =>
        new Decoration(sauce.Bottle, Pictures.Syrup.Recoloured(Palette.Crust, sauce.Colour))
        {
            OnSlice = Pictures.SliceSyrup.Recoloured(Palette.Crust, sauce.Colour),
            Liquid = sauce.Liquid,
        })], ("Syrup", 1)) { Place = (0, -81, 476) };

    public static readonly Category Cream = new(Sweets.CreamSwirlWhite,
    [
        .. Same(Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Teal),
            Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopChocolate),
    ], ("Cream1", 1), ("Cream2", 1)) { Place = (-148, 62, 170) };

    public static readonly Category Fruit = new(Sweets.Strawberry,
        [.. Same(Sweets.StrawberryHeap, Sweets.BlueberryHeap, Sweets.RaspberryHeap, Sweets.CherryHeap, Sweets.GrapesHeap, Sweets.BananaChopped)],
        ("Fruit", 1)) { Place = (148, 42, 180) };

    public static readonly Category Sprinkles = new(Pantry.SprinklesJar,
    [
        new(Pantry.SprinklesBowl, Pictures.Sprinkles), new(Pantry.SugarBowl, Pictures.IcingSugar),
        new(Pantry.ChocolatePiece, Pictures.ChocolateChips), new(Sweets.CandyHeartRed, Pictures.Hearts),
    ], ("Sprinkle", 1)) { Place = (0, -20, 520) };

    public static readonly Category DoubleTopping = new(Sweets.WaferRoll,
    [
        .. new Picture[] { Sweets.WaferRoll, Sweets.CandyCane, Sweets.FlagRed, Sweets.CandlePink, Sweets.PaperUmbrellaTeal }
            .Select(stick => new Decoration(stick, stick, stick)),
    ], ("Topping2", 2), ("Topping1", 1)) { Place = (58, 0, 0) };

    public static readonly Category SingleTopping = new(Sweets.Cherry,
        [.. Same(Sweets.Cherries, Sweets.CakeTopperStar, Sweets.CakeTopperHeart, Sweets.MacaronPink, Sweets.CookieHeartIcingPink, Sweets.SugarFlowerPurple)],
        ("Topping3", 1));

    public static readonly Category[] All = [Syrup, Cream, Fruit, Sprinkles, DoubleTopping, SingleTopping];

    static IEnumerable<Decoration> Same(params Picture[] pictures) => pictures.Select(picture => new Decoration(picture, picture));
}
