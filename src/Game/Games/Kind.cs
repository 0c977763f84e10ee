namespace Pipkin.Games;

/// <summary>Dishes that stand together on the selection screen, under one name and in one colour. Somebody sells them.</summary>
public sealed record Kind(string Title, Palette Colour, Picture Frame, Faces Keeper)
{
    public static readonly Kind Breakfast = new("Breakfast", Palette.Honey, Interface.TileYellow, Faces.Pipkin);
    public static readonly Kind Snacks = new("Snacks", Palette.Red, Interface.TileRed, Faces.Raccoon);
    public static readonly Kind PizzaPasta = new("Pizza & Pasta", Palette.Leaf, Interface.TileGreen, Faces.Fox);
    public static readonly Kind Meals = new("Meals", Palette.Teal, Interface.TileTeal, Faces.Lion);
    public static readonly Kind Desserts = new("Desserts", Palette.Pink, Interface.TilePink, Faces.Hippo);
    public static readonly Kind CoolTreats = new("Cool Treats", Palette.Sky, Interface.TileBlue, Faces.Penguin);
    public static readonly Kind Puzzles = new("Puzzles", Palette.Plum, Interface.TilePurple, Faces.Monkey);
    public static readonly Kind Shops = new("Shops", Palette.Orange, Interface.TileRed.Recoloured(Palette.Red, Palette.Orange), Faces.Piglet);

    /// <summary>In the order of the selection screen.</summary>
    public static IReadOnlyList<Kind> All { get; } = [Breakfast, Snacks, PizzaPasta, Meals, Desserts, CoolTreats, Puzzles, Shops];
}
