/*
 * Lays out one shop: front, keeper, counter and sign on the left, and the dishes on one to three
 * shelves to the right. The constructor works from the number of games to rows, then to the place
 * of each dish. Write letters the boards afterwards, since it reads names and feet from Dishes,
 * and the board height it returns sets the final size and place of the shelves.
 */
using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>A shop for one kind of dish, as wide as the screen. Somebody stands at its counter.</summary>
sealed class Stall : Thing
{
    public const float Width = 1920;
    const float Left = -550, Right = 740, Top = 360, Bottom = -405;
    public Stall(Thing parent, Kind kind, Recipe[] games, float x) : base(parent, x)
    {
        _ = new Image(this, Shop(Stalls.Front), width: Width) { IsFixed = true };
        Portrait = kind.Keeper.Portrait();
        Keeper = new(this, kind.Keeper, -755, -95, 330);
        _ = new Image(this, Shop(Stalls.Counter), -755, -405, 370) { IsFixed = true };
        var sign = new Image(this, Shop(Stalls.Sign), -755, 255, 350) { IsFixed = true };
        var title = new Label(sign, kind.Title.Replace(" & ", "\n& "), 0, -42, kind.Title.Contains('&') ? 26 : 38, SKColors.White, kind.Colour.Line);
        title.Scale = new(MathF.Min(1, 250 / title.Width));
        var rows = games.Length switch { < 4 => 1, < 13 => 2, _ => 3 };
        // Rounded up, so that the last row takes what is left: 7 games make 2 rows of up to 4,
        // thus 4 and 3.
        var (each, height, board) = ((games.Length + rows - 1) / rows, (Top - Bottom) / rows, rows < 3 ? 66 : 58);
        Image[] shelves = [.. Enumerable.Range(0, rows).Select(_ => new Image(this, Stalls.Shelf, (Left + Right) / 2, width: Right - Left + 60) { IsFixed = true })];
        // Dishes spread over the full width by the number in their own row, so a shorter last row
        // has wider gaps. The room for a finger stays that of a full row.
        Dishes = [.. games.Chunk(each).SelectMany((shown, row) => shown.Select((game, i) =>
            new Dish(this, game, Left + (i + 0.5f) * (Right - Left) / shown.Length, HeightOf(row), new((Right - Left) / each, height), board)))];
        var high = Write(0.92f * (Right - Left) / each, board);
        // A scale of 1 stands for a board 66 high, so one raised from 58 to 70 stretches its shelf
        // to about 1.06.
        foreach (var (row, shelf) in shelves.Index()) (shelf.Position, shelf.Scale) = (new(shelf.Position.X, HeightOf(row) - 0.8f * high), new(1, high / 66));

        // Row 0 is the top one: with two rows the feet are at -22.5 and -405. A single row is
        // lifted by 90.
        float HeightOf(int row) => Bottom + (rows - 1 - row) * height + (rows == 1 ? 90 : 0);
        Picture Shop(Drawing picture) => picture.Recoloured(Palette.Red, kind.Colour);
    }

    public IReadOnlyList<Dish> Dishes { get; }

    public Character Keeper { get; }
    public Picture Portrait { get; }

    /// <summary>The names on the boards, all in one size. Where that would be small, long ones take two lines, and the boards are higher. Returns how high.</summary>
    float Write(float room, float board)
    {
        const float small = 0.73f;
        var labels = Labels(0.47f * board, static name => name);
        // The widest name decides for all. With room for 297, a label 450 wide would shrink to
        // 0.66, so the names are lettered again on boards 12 higher.
        if (Fit() < small)
        {
            foreach (var label in labels) label.Remove();
            board += 12;
            labels = Labels(0.29f * board, InTwoLines);
        }
        var size = new Vector2(MathF.Min(1, Fit()));
        foreach (var label in labels) label.Scale = size;
        return board;

        Label[] Labels(float letters, Func<string, string> lay) =>
            [.. Dishes.Select(dish => new Label(this, lay(dish.Name), dish.Foot.X, dish.Foot.Y - 0.6f * board, letters, SKColors.White, Palette.Crust.Line))];
        float Fit() => labels.Min(label => room / label.Width);

        static string InTwoLines(string name)
        {
            var spaces = Enumerable.Range(0, name.Length).Where(i => name[i] == ' ').ToArray();
            if (name.Length < 10 || spaces.Length == 0) return name;
            // Takes the space that leaves the shorter longest line: with spaces at 3 and 7 in 15
            // characters, the longer parts are 12 and 8, so it breaks at 7.
            var middle = spaces.MinBy(space => Math.Max(space, name.Length - space));
            return $"{name[..middle]}\n{name[(middle + 1)..]}";
        }
    }
}
