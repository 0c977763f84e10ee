namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A bed where found food piles up, four in a row from the middle out. The first lies behind the others.</summary>
/// <param name="most">How much will lie in it.</param>
sealed class FoodBasket : Vessel
{
    const float Row = 46, Wide = 215;
    static readonly Ware shallow = new(Pictures.LowBasketBack, Pictures.LowBasketFront);
    static readonly float[] columns = [0, -78, 78, 24];
    /// <summary>Everybody gets down in his own way: head over heels, like a ball, or in loops.</summary>
    static readonly Func<Thing, Vector2, Task>[] ways =
    [
        static async (food, place) => await food.JumpTo(place, 250, 0.5f, turn: 360),
        static (food, place) => food.BounceTo(place, 3, 160),
        static async (food, place) => await food.LoopTo(place, 150, 2),
    ];
    readonly float size;

    public FoodBasket(Thing parent, int most, float x, float y) : base(parent, shallow, x, y, 370)
    {
        size = most > 4 ? 175 : 195;                 // a little fills it, too
        _ = new Image(Inside, Pictures.Pillow, 0, 8, 300, order: -100) { LetsPressesThrough = true };
    }

    /// <summary>So many lie in it, or are on their way.</summary>
    public int Count { get; private set; }

    public async Task Catch(Image food)
    {
        var (row, column) = Math.DivRem(Count++, 4);
        var free = Wide - size * MathF.Min(1, food.Width / food.Height) / 2;         // what is wide stays nearer to the middle
        var place = new Vector2(Math.Clamp(columns[column], -free, free), (column == 0 ? 60 : 12) + row * Row);
        food.PutOn(Inside);
        (food.Order, food.IsOnTop) = (column == 0 ? -2 * row - 1 : -2 * row, true);
        food.ScaleTo(size / MathF.Max(food.Width, food.Height), 0.6f);
        await ways[Count % ways.Length](food, place + new Vector2(0, 70));
        food.Turn = 0;
        food.IsOnTop = false;
        await food.MoveTo(place, 0.2f, ease: Ease.In);
        Play(Effects.DropSoft);
        Squash(0.08f);
    }
}
