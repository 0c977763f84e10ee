namespace Pipkin.Games;

/// <summary>Dishes that stand together on the selection screen, under one name and in one colour.</summary>
public sealed record Kind(string Title, Picture Frame, Picture Ribbon)
{
    public static readonly Kind Breakfast = new("Breakfast", Interface.TileYellow, Interface.RibbonRed);
    public static readonly Kind Snacks = new("Snacks", Interface.TileRed, Interface.RibbonYellow);
    public static readonly Kind Pizza = new("Pizza & Pasta", Interface.TileGreen, Interface.RibbonYellow);
    public static readonly Kind Meals = new("Meals", Interface.TileTeal, Interface.RibbonYellow);
    public static readonly Kind Sweets = new("Sweets", Interface.TilePink, Interface.RibbonPurple);
    public static readonly Kind Cool = new("Cool Treats", Interface.TileBlue, Interface.RibbonRed);
    public static readonly Kind Puzzles = new("Puzzles", Interface.TilePurple, Interface.RibbonGreen);

    /// <summary>In the order of the selection screen.</summary>
    public static IReadOnlyList<Kind> All { get; } = [Breakfast, Snacks, Pizza, Meals, Sweets, Cool, Puzzles];
}
