using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>A shop for one kind of dish, as wide as the screen. Somebody stands at its counter.</summary>
sealed class Stall : Thing
{
    public const float Width = 1920;
    const float Left = -550, Right = 850, Top = 360, Bottom = -405;
    public Stall(Thing parent, Kind kind, Recipe[] games, float x) : base(parent, x)
    {
        _ = new Image(this, Shop(Stalls.Front), width: Width) { IsFixed = true };
        Keeper = new(this, kind.Keeper, -755, -95, 330);
        _ = new Image(this, Shop(Stalls.Counter), -755, -405, 370) { IsFixed = true };
        var sign = new Image(this, Shop(Stalls.Sign), -755, 255, 350) { IsFixed = true };
        var title = new Label(sign, kind.Title.Replace(" & ", "\n& "), 0, -42, kind.Title.Contains('&') ? 26 : 38, SKColors.White, kind.Colour.Line);
        title.Scale = new(MathF.Min(1, 250 / title.Width));
        var rows = games.Length switch { < 4 => 1, < 13 => 2, _ => 3 };
        Dishes = [.. Enumerable.Range(0, rows).SelectMany(row => Shelf(games, row, rows))];

        Picture Shop(Drawing picture) => picture.Recoloured(Palette.Red, kind.Colour);
    }

    public IReadOnlyList<Dish> Dishes { get; }

    public Character Keeper { get; }

    IEnumerable<Dish> Shelf(Recipe[] games, int row, int rows)
    {
        var (height, board) = ((Top - Bottom) / rows, rows < 3 ? 66 : 48);
        var y = Bottom + (rows - 1 - row) * height + (rows == 1 ? 90 : 0);
        _ = new Image(this, Stalls.Shelf, (Left + Right) / 2, y - 0.8f * board, Right - Left + 60) { IsFixed = true, Scale = new(1, board / 66f) };
        var each = (games.Length + rows - 1) / rows;
        var shown = games.Skip(row * each).Take(each).ToArray();
        var width = (Right - Left) / shown.Length;
        return shown.Select((game, i) => new Dish(this, game, Left + (i + 0.5f) * width, y, new((Right - Left) / each, height), board));
    }
}
