namespace Pipkin.Kit;

/// <summary>A quarter of something round that lies flat, with all that is on it. When it is taken up it turns its face to us, its point on top.</summary>
public sealed class Quarter : Thing
{
    readonly Thing tilt, face;
    readonly Vector2 side;
    readonly float flat, size;

    /// <param name="number">From the upper right one, counter-clockwise.</param>
    public Quarter(Thing parent, Thing whole, float width, int number) : base(parent, order: 2)
    {
        (size, flat, IsLoose) = (width / 2, whole.Scale.Y, true);
        side = new(number is 0 or 3 ? 1 : -1, number < 2 ? 1 : -1);
        (Position, Scale) = (parent.ToLocal(whole.ToScene(side * size / 2)), new(whole.ScaleInScene.X / parent.ScaleInScene.X));
        tilt = new(this) { Scale = new(1, flat) };
        face = whole.Cut(tilt, side * size / 2, new(size));
    }

    /// <summary>All four, and beneath them an empty plate in place of the dish.</summary>
    public static Quarter[] Of(Panel panel, Item dish, Thing whole, float width)
    {
        _ = new Item(panel, dish.Picture, dish.Position.X, dish.Position.Y, dish.Scale.X * dish.Width) { IsLoose = false };
        Quarter[] quarters = [.. Enumerable.Range(0, 4).Select(number => new Quarter(panel, whole, width, number))];
        dish.IsVisible = false;
        return quarters;
    }

    public override Vector2 Extent => new Vector2(size, flat * size) / 2;
    /// <summary>A place on it, wherever it is now: its point is (0, 0), and its cuts end at (1, 0) and (0, 1).</summary>
    public Vector2 PlaceOn(Vector2 part) => face.ToScene(side * size * (part - new Vector2(0.5f)));

    protected override void Advance(float seconds)
    {
        var (isUp, near) = (IsOnTop || Parent is Bites, 1 - MathF.Exp(-9 * seconds));
        tilt.Scale = Vector2.Lerp(tilt.Scale, isUp ? new(0.85f) : new(1, flat), near);
        face.Turn = float.Lerp(face.Turn, isUp ? -side.X * (90 + 45 * side.Y) : 0, near);
    }
}
