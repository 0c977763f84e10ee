namespace Pipkin.Games.Desserts.Donut;

/// <summary>The donut that is decorated, with icing that runs over its edge, a wreath of cream and candies. Each of them can be taken off again.</summary>
sealed class Ring : Thing
{
    public const float Wide = 430;
    public const int Icing = 1, Cream = 2, Candy = 3, Shells = 8;
    // Where icing drips, in degrees clockwise from the top, and how wide.
    static readonly (float Angle, float Wide)[] drips = [(118, 38), (139, 54), (161, 40), (187, 60), (208, 42), (233, 52)];
    readonly Image dough, belt;                      // the belt is pale, where no oil has come

    public Ring(Thing dish, float x, float y) : base(dish, x, y, order: 3)
    {
        dough = new(this, Sweets.DonutRingPlain, width: Wide);
        belt = new(dough, Sweets.DonutRingRaw, 0, -30, Wide, order: -1);
    }

    public DonutShape Shape
    {
        get;
        set => (field, dough.Picture, belt.Picture) = (value, value.Golden, value.Raw);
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

    /// <summary>Places on its icing as far as possible from what is drawn on it, and from each other.</summary>
    public Vector2[] Gaps(int count)
    {
        const int angles = 24;
        Vector2[] all = [.. Enumerable.Range(0, angles).Select(i => Reach(i * MathF.Tau / angles))
            .SelectMany(static reach => new[] { 0.2f, 0.5f, 0.8f }.Select(part => Vector2.Lerp(reach.Hole, reach.Edge, part)))];
        List<Vector2> taken = [.. Worn(Cream)?.Children.Select(static shell => shell.Position) ?? []];
        for (var i = 0; i < count; i++) taken.Add(all.MaxBy(place => taken.Select(other => Vector2.Distance(place, other)).DefaultIfEmpty().Min()));
        return [.. taken.TakeLast(count)];
    }

    /// <summary>Fresh from its bucket.</summary>
    /// <param name="colour">One of those of icings.</param>
    public Picture Coat(int colour)
    {
        var icing = Shape.Icings[colour];
        var unit = icing.Size.X / Wide;
        var drip = Pictures.Drip.Recoloured(Palette.Pink, DonutShape.Colours[colour]);
        return new Collage($"{icing.Name} that drips", icing.Size, [(icing, 0, 0, icing.Size.X), .. drips.Select(one =>
        {
            var edge = unit * Reach(float.DegreesToRadians(one.Angle)).Edge;
            return ((Picture)drip, edge.X, edge.Y - 0.2f * one.Wide, one.Wide);
        })]);
    }

    Vector2 Middle(float angle)
    {
        var (hole, edge) = Reach(angle);
        return (hole + edge) / 2;
    }

    /// <summary>From where to where there is icing.</summary>
    /// <param name="angle">Clockwise from the top.</param>
    (Vector2 Hole, Vector2 Edge) Reach(float angle)
    {
        var (x, y) = MathF.SinCos(angle);
        float[] covered = [.. Enumerable.Range(0, 72).Select(static i => i * Wide / 144).Where(far => Shape.Icings[0].CoversAround(new(far * x, far * y), Wide))];
        return (covered[0] * new Vector2(x, y), covered[^1] * new Vector2(x, y));
    }
}
