namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>The longest skewer of all, with fruit as large as friends. It lies in the chocolate, and under each coat there is juice.</summary>
sealed class GreatSkewer : Thing
{
    const float Step = 385, First = -752, Wide = 360, Bare = 0.9f;
    const int Many = 4;                              // as far as the way on, and not under it
    public const float Lowest = -310;
    static readonly (Picture Fruit, Palette Inside)[] fruit =
    [
        (Sweets.Strawberry, Palette.Berry), (Sweets.Orange, Palette.Orange), (Sweets.Raspberry, Palette.Pink), (Sweets.Peach, Palette.Honey), (Sweets.Plum, Palette.Plum),
    ];
    static readonly (Palette Flavour, Drawing Topping)[] coats =
        [(Palette.Chocolate, Pictures.Sprinkles), (Palette.Rose, Pictures.Drizzle), (Palette.Vanilla, Pictures.Sprinkles), (Palette.Maple, Pictures.Drizzle)];

    /// <param name="number">Each has other coats, and the fruit in another order.</param>
    public GreatSkewer(Game pool, int number) : base(pool, 0, Lowest, order: 12)
    {
        var inside = new Crop(this, 0, 0, 1920, 520, order: -1);
        for (var i = 0; i < Many; i++)
        {
            var (look, juice) = fruit.InTurn(i + 2 * number);
            var (flavour, topping) = coats.InTurn(i + number);
            var (x, y, width) = (First + Step * i, 12 * (i % 2), look.WidthIn(Wide));
            _ = new Image(inside, new Dipped(look, juice, Pictures.Flesh) { IsWhole = true }, x, y, Bare * width);
            _ = new Image(this, new Dipped(look, flavour, Pictures.Coat, topping), x, y, width, order: i % 2);
        }
    }
}
