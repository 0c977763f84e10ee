namespace Pipkin.Games.Desserts.Donut;

/// <summary>The donut that is decorated. Whatever lies on it can be taken off again.</summary>
sealed class Ring : Thing
{
    public const float Wide = 430;
    public const int Icing = 1, Cream = 2, Candy = 3;
    readonly Image dough;

    public Ring(Thing dish, float x, float y) : base(dish, x, y, order: 3) => dough = new(this, Sweets.DonutRingPlain, width: Wide);

    public DonutShape Shape
    {
        get;
        set => (field, dough.Picture) = (value, value.Golden);
    } = DonutShape.All[0];

    public override Vector2 Extent => dough.Extent;
    public IEnumerable<Image> Toppings => Children.OfType<Image>().Where(part => part != dough);

    /// <summary>Makes room for another one of this kind.</summary>
    public void Clear(int kind)
    {
        foreach (var old in Toppings.Where(topping => topping.Order == kind).ToArray()) old.Remove();
    }

    /// <summary>Places on the middle of the ring, each as far from the next.</summary>
    /// <param name="shift">Where the first one lies, as a part of the way to the second.</param>
    public static IEnumerable<Vector2> Round(int count, float shift, float radius = 0.315f) => Enumerable.Range(0, count)
        .Select(i => (i + shift) * MathF.Tau / count)
        .Select(angle => radius * Wide * new Vector2(MathF.Sin(angle), MathF.Cos(angle)));
}
