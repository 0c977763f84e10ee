namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>One half of the sandwich, with all its layers.</summary>
sealed class Half : Thing
{
    const float Apart = 14;                          // so that everybody sees two
    readonly Crop view;

    /// <param name="side">-1 for the left one, 1 for the right one.</param>
    public Half(Thing parent, Stack sandwich, int side) : base(parent, order: 2)
    {
        var (wide, high) = (1.15f * sandwich.Width / 2, sandwich.High);
        (Position, Scale, IsLoose) = (parent.ToLocal(sandwich.ToScene(side * (wide / 2 + Apart), high / 2) - new Vector2(0, 45)), sandwich.ScaleInScene, true);
        view = sandwich.Cut(this, new Vector2(side * wide, high) / 2, new(wide, high + 40));
        var cut = new Image(this, Pictures.Cut, -side * wide / 2, 0, 11, order: 1);
        cut.Scale = new(1, high / cut.Height);
    }

    public override Vector2 Extent => view.Extent;
    public override (Vector2 Low, Vector2 High)? Hull => (-Extent, Extent);
}
