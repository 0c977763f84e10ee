namespace Pipkin.Games.Desserts.Donut;

/// <summary>The donut that is decorated, with icing, a wreath of cream and candies. Each of them can be taken off again.</summary>
sealed class Ring : Thing
{
    public const float Wide = 430;
    public const int Icing = 1, Cream = 2, Candy = 3, Shells = 8;
    readonly Image dough;

    public Ring(Thing dish, float x, float y) : base(dish, x, y, order: 3) => dough = new(this, Sweets.DonutRingPlain, width: Wide);

    public DonutShape Shape
    {
        get;
        set => (field, dough.Picture) = (value, value.Golden);
    } = DonutShape.All[0];

    public override Vector2 Extent => dough.Extent;
    public IEnumerable<Thing> Toppings => Children.Where(part => part != dough);

    /// <summary>What lies on it of this kind, if there is any.</summary>
    public Thing? Worn(int kind) => Toppings.FirstOrDefault(topping => topping.Order == kind);

    /// <summary>Takes the place of what was there of this kind.</summary>
    public Thing Wear(int kind)
    {
        Worn(kind)?.Remove();
        return new(this, order: kind);
    }

    /// <summary>Places halfway between its hole and its edge, whatever its shape.</summary>
    /// <param name="shift">Where the first one lies, as a part of the way to the second.</param>
    public IEnumerable<Vector2> Round(int count, float shift) => Enumerable.Range(0, count).Select(i => Middle((i + shift) * MathF.Tau / count));

    /// <param name="angle">Clockwise from the top.</param>
    Vector2 Middle(float angle)
    {
        var (x, y) = MathF.SinCos(angle);
        float[] covered = [.. Enumerable.Range(0, 72).Select(static i => i * Wide / 144).Where(far => Shape.Icings[0].CoversAround(new(far * x, far * y), Wide))];
        return (covered[0] + covered[^1]) / 2 * new Vector2(x, y);
    }
}
