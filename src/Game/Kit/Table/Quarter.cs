using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A piece of something flat that somebody takes up: it is eaten from its point to its crust.</summary>
interface ISlice
{
    /// <summary>Where the next bite goes.</summary>
    /// <param name="left">It shows what is left of it.</param>
    Vector2? Innermost(Thing left);
}

/// <summary>A quarter of something round that lies flat, with all that is on it. When it is taken up it turns its face to us, its point on top.</summary>
public sealed class Quarter : Thing, ISlice
{
    const float Gap = 3;
    static readonly Vector2[] fromItsPoint = [.. from x in Enumerable.Range(1, 9) from y in Enumerable.Range(1, 9) orderby x * x + y * y select new Vector2(x, y) / 10];
    readonly Thing tilt, face;
    readonly Vector2 side;
    readonly float flat, size;

    /// <param name="number">From the upper right one, counter-clockwise.</param>
    Quarter(Thing parent, Thing whole, float width, int number, Palette filling, float thick) : base(parent, order: 2 + number / 2)
    {
        (size, flat, IsLoose) = (width / 2, whole.Scale.Y, parent is Panel);
        side = new(number is 0 or 3 ? 1 : -1, number < 2 ? 1 : -1);
        (Position, Scale) = (parent.ToLocal(whole.ToScene(side * size / 2)) + Gap * side, new(whole.ScaleInScene.X / parent.ScaleInScene.X));
        _ = new Cut(this, filling, thick, Reach(whole, new(side.X, 0)), Reach(whole, new(0, side.Y))) { LetsPressesThrough = true };
        tilt = new(this) { Scale = new(1, flat) };
        face = whole.Cut(tilt, side * size / 2, new(size));
    }

    /// <summary>All four, and beneath them an empty plate in place of the dish.</summary>
    /// <param name="filling">What is seen between crust and crust where it is cut.</param>
    /// <param name="thick">How high it is.</param>
    public static Quarter[] Of(Panel panel, Item dish, Thing whole, float width, Palette filling, float thick = 14)
    {
        _ = new Item(panel, dish.Picture, dish.Position.X, dish.Position.Y, dish.Scale.X * dish.Width) { IsLoose = false };
        var quarters = Of(panel, whole, width, filling, thick);
        dish.IsVisible = false;
        return quarters;
    }

    /// <summary>All four, just where the whole lies.</summary>
    public static Quarter[] Of(Thing parent, Thing whole, float width, Palette filling, float thick = 14) =>
        [.. Enumerable.Range(0, 4).Select(number => new Quarter(parent, whole, width, number, filling, thick))];

    public override Vector2 Extent => new Vector2(size, flat * size) / 2;
    public override (Vector2 Low, Vector2 High)? Hull => IsUp ? (size * new Vector2(-0.6f, -0.25f), size * new Vector2(0.6f, 0.6f)) : (-Extent, Extent);
    /// <summary>A place on it, wherever it is now: its point is (0, 0), and its cuts end at (1, 0) and (0, 1).</summary>
    public Vector2 PlaceOn(Vector2 part) => face.ToScene(side * size * (part - new Vector2(0.5f)));

    public Vector2? Innermost(Thing left) => fromItsPoint.Select(PlaceOn).Where(place => left.Covers(place)).Cast<Vector2?>().FirstOrDefault();

    /// <summary>How far the food itself goes from the middle to this side, as a part of the way.</summary>
    float Reach(Thing whole, Vector2 way)
    {
        const float rounding = 0.035f;               // of its crust
        for (var part = 1f; part > 0.5f; part -= 0.02f)
            if (whole.Covers(whole.ToScene(part * size * way))) return part - rounding;
        return 1;
    }

    bool IsUp => IsOnTop || Parent is Bites { Parent: Character };

    protected override void Advance(float seconds) => Face(IsUp, near: Ease.Follow(9 * seconds));
    protected override void Pose(bool isHeld) => Face(isHeld, near: 1);

    void Face(bool isUp, float near)
    {
        tilt.Scale = Vector2.Lerp(tilt.Scale, isUp ? new(0.85f) : new(1, flat), near);
        face.Turn = float.Lerp(face.Turn, isUp ? -side.X * (90 + 45 * side.Y) : 0, near);
    }

    /// <summary>Its two cut sides, as far as they aren't hidden behind it: pieces in a filling, between crust and crust.</summary>
    sealed class Cut(Quarter quarter, Palette filling, float thick, float wide, float deep) : Thing(quarter, order: -1)
    {
        const float Crust = 0.2f;
        static readonly SKPaint fill = new() { IsAntialias = true };
        static readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round };

        /// <summary>The quarter beside it is gone: if it is as thick as a pie, we look a little into the gap.</summary>
        bool IsOpen => thick > 20 && !quarter.Parent!.Children.OfType<Quarter>().Any(IsBeside);
        /// <summary>So much fits in that its pieces lie on each other.</summary>
        bool IsHeaped => thick > 40;
        float Beside => IsHeaped ? 0.15f : 0.06f;
        bool IsBeside(Quarter other) => other is { IsUp: false, IsVisible: true } && other.side == quarter.side * new Vector2(-1, 1);

        protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
        {
            painter.Enter(world);
            var canvas = painter.Canvas;
            var (middle, down) = (ToLocal(quarter.PlaceOn(Vector2.Zero)), thick * new Vector2(IsOpen ? -0.7f * quarter.side.X : 0, -1));
            foreach (var end in (Vector2[])[new(wide, 0), new(0, deep)])
            {
                var rim = ToLocal(quarter.PlaceOn(end));
                var isTowardsUs = rim.Y < middle.Y - thick;      // there the dish hides how deep it goes
                using var whole = Side(0, 1);
                canvas.Save();
                canvas.ClipPath(whole, antialias: true);
                canvas.DrawColor(Palette.Crust.Base);
                using var inside = Side(Crust, 1 - Crust);
                fill.Color = filling.Base;
                canvas.DrawPath(inside, fill);
                var pieces = (int)(Vector2.Distance(middle, rim) / (IsHeaped ? 0.42f * thick : 1.6f * thick));
                for (var i = 0; i < pieces; i++)
                    Piece(Vector2.Lerp(middle, rim, (i + 0.5f) / pieces) + (i % 2 == 0 ? 0.5f - Beside : 0.5f + Beside) * down, i % 2 == 0 ? -14 : 22);
                canvas.Restore();
                (line.Color, line.StrokeWidth) = (Palette.Crust.Line, 7);
                canvas.DrawPath(whole, line);

                SKPath Side(float from, float to)
                {
                    var below = isTowardsUs ? down with { Y = 0 } : down;
                    using var pen = new SKPathBuilder();
                    Vector2[] corners = [middle + from * down, rim + from * below, rim + to * below, middle + to * down];
                    pen.AddPoly([.. corners.Select(static corner => new SKPoint(corner.X, -corner.Y))]);
                    return pen.Detach();
                }
            }

            void Piece(Vector2 place, float turn)
            {
                var across = IsHeaped ? 0.72f * thick : thick;
                var shape = new SKRoundRect(SKRect.Create(-0.36f * across, -0.22f * across, 0.72f * across, 0.44f * across), 0.14f * across);
                canvas.Save();
                canvas.Translate(place.X, -place.Y);
                canvas.RotateDegrees(turn);
                (fill.Color, line.Color, line.StrokeWidth) = (filling.Light, filling.Line, 0.12f * across);
                canvas.DrawRoundRect(shape, fill);
                canvas.DrawRoundRect(shape, line);
                canvas.Restore();
            }
        }
    }
}
