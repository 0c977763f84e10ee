namespace Pipkin.Games;

/// <summary>Dishes that stand together on the selection screen, under one name and in one colour.</summary>
public sealed record Kind(string Title, Palette Colour, Picture Frame, Picture Ribbon)
{
    public static readonly Kind Breakfast = new("Breakfast", Palette.Honey, Interface.TileYellow, Interface.RibbonRed);
    public static readonly Kind Snacks = new("Snacks", Palette.Red, Interface.TileRed, Interface.RibbonYellow);
    public static readonly Kind PizzaPasta = new("Pizza & Pasta", Palette.Leaf, Interface.TileGreen, Interface.RibbonYellow);
    public static readonly Kind Meals = new("Meals", Palette.Teal, Interface.TileTeal, Interface.RibbonYellow);
    public static readonly Kind Desserts = new("Desserts", Palette.Pink, Interface.TilePink, Interface.RibbonPurple);
    public static readonly Kind CoolTreats = new("Cool Treats", Palette.Sky, Interface.TileBlue, Interface.RibbonRed);
    public static readonly Kind Puzzles = new("Puzzles", Palette.Plum, Interface.TilePurple, Interface.RibbonGreen);
    public static readonly Kind Shops = new("Shops", Palette.Orange, Interface.TileRed.Recoloured(Palette.Red, Palette.Orange), Interface.RibbonBlue);

    /// <summary>In the order of the selection screen.</summary>
    public static IReadOnlyList<Kind> All { get; } = [Breakfast, Snacks, PizzaPasta, Meals, Desserts, CoolTreats, Puzzles, Shops];
}
