namespace Pipkin.Kit;

/// <summary>How rooms hide what happens between two tables.</summary>
static class Curtains
{
    const float Away = 1350;

    public static Func<Thing, Curtain> Drapes(Palette colour) => screen =>
        new Wings(screen, Dyed(Interface.CurtainLeft, colour), Dyed(Interface.CurtainRight, colour), Dyed(Interface.CurtainTop, colour));

    /// <summary>Of paper and wood.</summary>
    public static Curtain Doors(Thing screen) => new Wings(screen, Interface.PaperDoor, Interface.PaperDoor);

    /// <summary>It is thrown over everything, and drawn off at the top.</summary>
    public static Func<Thing, Curtain> Cloth(Palette colour) => screen =>
        new Sheet(screen, Effects.WhooshIn, Dyed(Interface.CheckedCloth, colour), 2080, new(0, -Away), new(0, Away));

    /// <summary>It is drawn up over everybody, and down again.</summary>
    public static Curtain Quilt(Thing screen) => new Sheet(screen, Effects.Yawn, Games.Breakfast.Croissants.Pictures.GreatQuilt, 2080, new(0, -Away), new(0, -Away));

    /// <summary>It flies past, and is as large as the sky.</summary>
    public static Curtain Carpet(Thing screen) =>
        new Sheet(screen, Effects.WhooshOut, Games.Meals.ChickenProsciutto.Pictures.GreatCarpet, 2180, new(-2100, 0), new(2100, 0)) { Sway = 40 };

    /// <summary>It comes down like a shop's in the evening.</summary>
    public static Func<Thing, Curtain> Awning(Palette colour) => screen =>
        new Sheet(screen, Effects.DropSoft, Dyed(Interface.Awning, colour), 1980, new(0, Away), new(0, Away)) { Rests = -60 };

    /// <summary>The tide comes in, and goes out.</summary>
    public static Func<Thing, Curtain> Flood(Palette colour) => screen =>
        new Sheet(screen, Effects.Splash, Dyed(Interface.Flood, colour), 2200, new(0, -Away), new(0, -Away)) { Rests = 140, Sway = 70 };

    /// <summary>Of flour, snow or candyfloss.</summary>
    public static Func<Thing, Curtain> Puffs(Palette? colour = null) => screen => new Swelling(screen, Interface.GreatPuff.Recoloured(Palette.White, colour ?? Palette.White));

    public static Func<Thing, Curtain> Iris(Palette colour) => screen => new Iris(screen, colour);

    static Drawing Dyed(Drawing cloth, Palette colour) => cloth.Recoloured(Palette.Red, colour);
}
