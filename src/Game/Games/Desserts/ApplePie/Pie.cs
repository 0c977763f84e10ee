namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>A pie in its dish, lying flat: it is lined, filled, covered and baked.</summary>
sealed class Pie : Thing
{
    public const float Wide = 600, Flat = 0.45f, Thick = 62;

    public Pie(Thing parent) : base(parent, order: 2)
    {
        IsLoose = true;
        Tin = new(this, 0, 0, order: -1);
        Round = new(this) { Scale = new(1, Flat) };
        Food = new(Round, Pictures.Dish, 0, 0, Wide) { HasShadow = false };          // its tin has one
    }

    public static Palette[] Colours { get; } = [Palette.Coral, Palette.Teal, Palette.Pink, Palette.Leaf, Palette.Plum];

    /// <summary>Of its dish.</summary>
    public Palette Colour
    {
        get => Tin.Colour;
        set => (Tin.Colour, Food.Picture) = (value, Look(Pictures.Dish, value));
    }

    public Tin Tin { get; }

    /// <summary>All that lies on it, as seen from above.</summary>
    public Thing Round { get; }
    public Food Food { get; }
    public override Vector2 Extent => Food.Extent * Round.Scale;

    public static Picture Look(Drawing drawing, Palette colour) => drawing.Recoloured(Palette.Coral, colour);
    public Task Become(Drawing drawing, float seconds = 0.5f) => Food.Become(Look(drawing, Colour), seconds);
}
