namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>The pancakes, and whatever the child put on them.</summary>
public sealed class PancakeStack(Thing plate) : Thing(plate, y: 60, order: 2)
{
    public const float Wide = 520;
    const float Thick = 66, Lowest = -20;

    public int Count { get; private set; }
    /// <summary>Where the next pancake comes to lie.</summary>
    public Vector2 Next => new(0, Lowest + Count * Thick);
    /// <summary>The middle of the uppermost pancake's face.</summary>
    Vector2 Face => Next - new Vector2(0, Thick - 20);
    /// <summary>The latest is the last.</summary>
    internal List<Topping> Toppings { get; } = [];

    public void Add() => _ = new Image(this, Sweets.PancakeBaked, Next.X, Next.Y, Wide, order: Count++);

    /// <param name="dropped">Where in the scene the child let it go.</param>
    internal Topping Put(Category category, int choice, Vector2? dropped)
    {
        var topping = new Topping(this, Face, category, choice);
        Toppings.Add(topping);
        if (!category.IsSpread && category != Category.DoubleTopping && dropped is { } place) topping.LieAt(topping.ToLocal(place));
        return topping;
    }

    /// <summary>Another pancake of this width gets all that was put on these. If nothing was, it gets butter.</summary>
    internal void Dress(Thing pancake, Vector2 middle, float wide)
    {
        if (Toppings.Count == 0) _ = new Image(pancake, Pantry.ButterPat, middle.X, middle.Y, 0.25f * wide, order: 1);
        var all = new Thing(pancake, middle.X, middle.Y, order: 1) { Scale = new(wide / Wide) };
        foreach (var topping in Toppings)
        {
            foreach (var part in topping.Children.OfType<Image>())
                _ = new Image(all, part.Picture, width: part.Width, order: topping.Order) { Position = topping.Position - Face + part.Position, Turn = part.Turn };
        }
    }
}

/// <summary>One decoration where it lies on the pancakes.</summary>
sealed class Topping : Thing
{
    static readonly Category[] fromBelow = [Category.Syrup, Category.Sprinkles, Category.DoubleTopping, Category.Cream, Category.Fruit, Category.SingleTopping];

    public Topping(PancakeStack stack, Vector2 face, Category category, int choice) : base(stack, face.X, face.Y, 10 + Array.IndexOf(fromBelow, category))
    {
        (Category, OnSlice) = (category, (category.OnSlice ?? category.Looks)[choice]);
        var look = category.Looks[choice];
        OnWheel = category == Category.Syrup ? Pictures.WheelSyrup.Recoloured(Palette.Crust, Sauce.Sweet[choice].Colour) : look;
        var (x, y, width) = category.Place;
        if (width == 0)
        {
            width = look.WidthIn(160, 200);
            y = width * look.Size.Y / look.Size.X / 2 - 10;
        }
        if (category != Category.DoubleTopping) _ = new Image(this, look, x, y, width);
        else foreach (var side in new[] { -1, 1 }) _ = new Image(this, look, side * x, y, width) { Turn = -14 * side };
    }

    public Category Category { get; }
    public Picture OnSlice { get; }
    public Picture OnWheel { get; }

    /// <summary>As near to this as there is pancake.</summary>
    public void LieAt(Vector2 place)
    {
        var best = Children[0].Position;
        Position += Vector2.Clamp(place, new(-140, best.Y - 30), new(140, best.Y + 30)) - best;
    }
}
