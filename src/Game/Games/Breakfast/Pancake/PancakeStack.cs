namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>The pancakes, and whatever the child put on them.</summary>
public sealed class PancakeStack(Thing plate) : Thing(plate, y: 60, order: 2)
{
    const float Wide = 520, Thick = 66, Lowest = -20;
    readonly Dictionary<Category, Topping> toppings = [];

    public int Count { get; private set; }
    /// <summary>Where the next pancake comes to lie.</summary>
    public Vector2 Next => new(0, Lowest + Count * Thick);
    /// <summary>The middle of the uppermost pancake's face.</summary>
    Vector2 Face => Next - new Vector2(0, Thick - 20);
    internal IEnumerable<Topping> Toppings => toppings.Values;

    public void Add() => _ = new Image(this, Sweets.PancakeBaked, Next.X, Next.Y, Wide, order: Count++);

    /// <summary>One of each kind has room; the large toppings exclude each other.</summary>
    /// <param name="dropped">Where in the scene the child let it go.</param>
    internal Topping Put(Category category, Decoration decoration, Vector2? dropped)
    {
        TakeOff(category);
        if (category == Category.SingleTopping) TakeOff(Category.DoubleTopping);
        if (category == Category.DoubleTopping) TakeOff(Category.SingleTopping);
        var topping = toppings[category] = new(this, Face, category, decoration);
        if (topping.IsSingle) topping.LieAt(FreePlace(topping, dropped is { } place ? topping.ToLocal(place) : topping.Spot));
        return topping;
    }

    /// <summary>As near as it can be to where it is wanted, without hiding another one.</summary>
    Vector2 FreePlace(Topping topping, Vector2 wanted)
    {
        const float apart = 100, reach = 140;
        const int places = 15;
        float[] others = [.. toppings.Values.Where(other => other != topping && other.IsSingle).Select(static other => other.Position.X + other.Spot.X)];
        var x = Enumerable.Range(0, places).Select(static i => reach * (2f * i / (places - 1) - 1))
            .MaxBy(x => (others.Select(other => MathF.Abs(other - x)).Append(apart).Min(), -MathF.Abs(x - wanted.X)));
        return wanted with { X = x };
    }

    void TakeOff(Category category)
    {
        if (toppings.Remove(category, out var topping)) Alongside(topping.HopOff());
    }

    /// <summary>Takes it off without a trace: something else does away with it.</summary>
    internal void Forget(Topping topping) => toppings.Remove(topping.Category);
}

/// <summary>One decoration where it lies on the pancakes.</summary>
sealed class Topping : Thing
{
    public Topping(PancakeStack stack, Vector2 face, Category category, Decoration decoration) : base(stack, face.X, face.Y, 10 + Array.IndexOf(fromBelow, category))
    {
        (Category, Decoration) = (category, decoration);
        for (var i = 0; i < decoration.Placed.Length; i++) Lay(decoration.Placed[i], decoration.Placed.Length == 1 ? 0 : 2 * i - 1);
    }

    static readonly Category[] fromBelow = [Category.Syrup, Category.Sprinkles, Category.DoubleTopping, Category.Cream, Category.Fruit, Category.SingleTopping];

    public Category Category { get; }
    public Decoration Decoration { get; }

    /// <summary>Whether it is one piece, which may lie anywhere.</summary>
    public bool IsSingle => Decoration.Placed.Length == 1 && Category != Category.Syrup && Category != Category.Sprinkles;
    /// <summary>Where that lies best.</summary>
    public Vector2 Spot => Children[0].Position;

    /// <summary>So high as there is pancake.</summary>
    public void LieAt(Vector2 place) => Position += place with { Y = Math.Clamp(place.Y, Spot.Y - 30, Spot.Y + 30) } - Spot;

    void Lay(Picture picture, int side)
    {
        var (x, y, width) = Category.Place;
        if (width == 0)
        {
            width = picture.WidthIn(160, 200);
            y = width * picture.Size.Y / picture.Size.X / 2 - 10;
        }
        _ = new Image(this, picture, side == 0 ? x : side * x, y, width) { Turn = -14 * side };
    }
}
