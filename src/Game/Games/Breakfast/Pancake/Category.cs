namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>One kind of decoration, and what there is of it. The keys tell in the stored values that one of it is on the pancakes.</summary>
sealed record Category(Picture Icon, Picture[] Choices, params (string Name, int Value)[] Keys)
{
    /// <summary>How each of them lies on the pancakes, if not as on its shelf.</summary>
    public Picture[] Looks { get; init; } = Choices;
    /// <summary>And on a slice of them.</summary>
    public Picture[]? OnSlice { get; init; }
    /// <summary>Where it lies, from the middle of the pancakes' face, and how wide. Without a width it stands upright.</summary>
    public (float X, float Y, float Width) Place { get; init; }
    /// <summary>Whether it covers all of them, and every slice.</summary>
    public bool IsSpread => this == Syrup || this == Sprinkles;
    /// <summary>One of each kind has room, and one of those that stand upright.</summary>
    public bool Replaces(Topping old) => old.Category == this || IsUpright && old.Category.IsUpright;
    bool IsUpright => Place.Width == 0;

    public static readonly Category Syrup = new(Pantry.MapleSyrup, [.. Sauce.Sweet.Select(static sauce => sauce.Bottle)], ("Syrup", 1))
    {
        Looks = [.. Sauce.Sweet.Select(static sauce => sauce.Puddle)], Place = (0, -74, 476),
        OnSlice = [.. Sauce.Sweet.Select(static sauce => Pictures.SliceSyrup.Recoloured(Palette.Crust, sauce.Colour))],
    };

    public static readonly Category Cream = new(Sweets.CreamSwirlWhite,
    [
        Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Teal),
        Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.IceCreamScoopVanilla, Sweets.IceCreamScoopChocolate,
    ], ("Cream1", 1), ("Cream2", 1)) { Place = (-130, 62, 170) };

    public static readonly Category Fruit = new(Sweets.Strawberry,
        [Sweets.StrawberryHeap, Sweets.BlueberryHeap, Sweets.RaspberryHeap, Sweets.CherryHeap, Sweets.GrapesHeap, Sweets.BananaChopped], ("Fruit", 1)) { Place = (125, 42, 172) };

    public static readonly Category Sprinkles = new(Pantry.SprinklesJar, [Pantry.SprinklesBowl, Pantry.SugarBowl, Pantry.ChocolatePiece, Sweets.CandyHeartRed], ("Sprinkle", 1))
    {
        Looks = [Pictures.Sprinkles, Pictures.IcingSugar, Pictures.ChocolateChips, Pictures.Hearts], Place = (0, -20, 520),
    };

    /// <summary>Two of a kind.</summary>
    public static readonly Category DoubleTopping = new(Sweets.WaferRoll,
        [Sweets.WaferRoll, Sweets.CandyCane, Sweets.FlagRed, Sweets.CandlePink, Sweets.PaperUmbrellaTeal], ("Topping2", 2), ("Topping1", 1)) { Place = (58, 0, 0) };

    public static readonly Category SingleTopping = new(Sweets.Cherry,
        [Sweets.Cherries, Sweets.CakeTopperStar, Sweets.CakeTopperHeart, Sweets.MacaronPink, Sweets.CookieHeartIcingPink, Sweets.SugarFlowerPurple], ("Topping3", 1));

    public static readonly Category[] All = [Syrup, Cream, Fruit, Sprinkles, DoubleTopping, SingleTopping];
}
