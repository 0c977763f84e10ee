using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>The tiles of one kind in two rows, over a ribbon with its name. A single one is all the larger.</summary>
sealed class Stall : Thing
{
    const float Size = 340, Step = 352, Large = 520, UpperRow = 205, Middle = 30, RibbonPlace = -424;
    readonly Image ribbon;

    /// <param name="x">Of its left end.</param>
    public Stall(Thing parent, Kind kind, Recipe[] games, float x) : base(parent)
    {
        var upper = (games.Length + 1) / 2;
        ribbon = new(this, kind.Ribbon, 0, RibbonPlace, 430) { IsFixed = true };
        _ = new Label(ribbon, kind.Title, 0, 10, 34, SKColors.White, Palette.Crust.Line);
        Width = games.Length == 1 ? Large : MathF.Max(ribbon.Width, upper * Step);
        Position = new(x + Width / 2, 0);
        Tiles = games.Length == 1 ? [new Tile(this, games[0], 0, Middle, Large)]
            : [.. games.Select((game, i) => i < upper ? TileAt(game, i, upper, UpperRow) : TileAt(game, i - upper, games.Length - upper, UpperRow - Step))];
    }

    public IReadOnlyList<Tile> Tiles { get; }
    public float Width { get; }

    Tile TileAt(Recipe game, int column, int columns, float y) => new(this, game, (column - (columns - 1) / 2f) * Step, y, Size);

    // The name of a long row stays in sight.
    protected override void Advance(float seconds)
    {
        var room = (Width - ribbon.Width) / 2;
        ribbon.Position = new(Math.Clamp(ToLocal(Vector2.Zero).X, -room, room), RibbonPlace);
    }
}
