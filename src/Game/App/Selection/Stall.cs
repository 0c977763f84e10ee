using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>The tiles of one kind on the two boards of a market stall, under an awning with its name.</summary>
sealed class Stall : Thing
{
    /// <summary>What one post takes from the row. Neighbours share it.</summary>
    public const float Post = 20;
    const float Bay = 384, Size = 345, UpperRow = 190, LowerRow = -186, Middle = 70, Awning = 472, Ribbon = 430;
    readonly Image ribbon;

    /// <param name="x">Of its left end.</param>
    /// <param name="friend">Who stands where a tile is missing.</param>
    public Stall(Thing parent, Kind kind, Recipe[] games, float x, Faces friend) : base(parent)
    {
        var columns = (games.Length + 1) / 2;
        Width = columns * Bay;
        Position = new(x + Width / 2, 0);
        var bay = Interface.StallBay.Recoloured(Palette.Red, kind.Colour);
        for (var i = 0; i < columns; i++) _ = new Image(this, bay, Column(i, columns), Middle, Bay) { IsFixed = true };
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) _ = new Image(this, Interface.StallPost, side * (Width + Post) / 2, 50, 48) { IsFixed = true };
        ribbon = new(this, kind.Ribbon, 0, Awning, Ribbon) { IsFixed = true, Scale = new(MathF.Min(1, Width / Ribbon)) };
        _ = new Label(ribbon, kind.Title, 0, 10, 34, SKColors.White, Palette.Crust.Line);
        Tiles = [.. games.Select((game, i) => new Tile(this, game, Column(i % columns, columns), i < columns ? UpperRow : LowerRow, Size))];
        if (games.Length % 2 == 1) _ = new Character(this, friend, Column(columns - 1, columns), LowerRow - 12, 280);
    }

    public IReadOnlyList<Tile> Tiles { get; }
    public float Width { get; }

    static float Column(int column, int columns) => (column - (columns - 1) / 2f) * Bay;

    // The name of a long row stays in sight.
    protected override void Advance(float seconds)
    {
        var room = MathF.Max(0, (Width - Ribbon) / 2);
        ribbon.Position = new(Math.Clamp(ToLocal(Vector2.Zero).X, -room, room), Awning);
    }
}
