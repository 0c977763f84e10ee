namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>A slice of the pancakes, with syrup and sprinkles like the whole, and one piece of what was on top.</summary>
sealed class PancakeSlice : Thing
{
    const float Wide = 215;
    readonly Image cake;

    public PancakeSlice(Thing parent, float x, float y, PancakeStack whole, int number) : base(parent, x, y, order: 2 + number)
    {
        cake = new(this, Pictures.Slice, width: Wide);
        foreach (var topping in whole.Toppings.Where(static topping => topping.Category.IsSpread).OrderBy(static topping => topping.Order))
            _ = topping.Category == Category.Syrup ? new Image(this, topping.OnSlice, width: Wide) : new(this, topping.OnSlice, 13, 34, 0.62f * Wide);
        Picture[] pieces = [.. whole.Toppings.Where(static topping => !topping.Category.IsSpread).Select(static topping => topping.OnSlice)];
        if (pieces.Length == 0) return;
        var piece = pieces[number % pieces.Length];
        var width = piece.WidthIn(0.5f * Wide, 0.6f * Wide);
        _ = new Image(this, piece, 20, 34 + 0.42f * width * piece.Size.Y / piece.Size.X, width);
    }

    public override Vector2 Extent => cake.Extent;
}
