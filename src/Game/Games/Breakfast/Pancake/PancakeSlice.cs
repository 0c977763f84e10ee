namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>A slice of the pancakes, with syrup and sprinkles like the whole, and one piece of what was on top.</summary>
sealed class PancakeSlice : Thing
{
    const float Wide = 265;
    readonly Image cake;

    public PancakeSlice(Thing parent, float x, float y, PancakeStack whole, int number) : base(parent, x, y, order: 2 + number)
    {
        cake = new(this, Pictures.Slice, width: Wide);
        var toppings = whole.Toppings.ToLookup(topping => topping.Category == Category.Syrup || topping.Category == Category.Sprinkles, topping => topping.Decoration);
        foreach (var all in toppings[true].OrderBy(decoration => decoration.OnSlice.Size.Y < 300))
            _ = all.OnSlice == all.Placed[0] ? new Image(this, all.OnSlice, 16, 42, 0.62f * Wide) : new(this, all.OnSlice, width: Wide);
        Decoration[] pieces = [.. toppings[false]];
        if (pieces.Length == 0) return;
        var piece = pieces[number % pieces.Length].OnSlice;
        var width = piece.WidthIn(0.5f * Wide, 0.6f * Wide);
        _ = new Image(this, piece, 24, 42 + 0.42f * width * piece.Size.Y / piece.Size.X, width);
    }

    public override Vector2 Extent => cake.Extent;
}
