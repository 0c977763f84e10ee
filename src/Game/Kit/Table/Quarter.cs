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

    protected override void Advance(float seconds) => Face(IsUp, near: 1 - MathF.Exp(-9 * seconds));
    protected override void Pose(bool isHeld) => Face(isHeld, near: 1);

    void Face(bool isUp, float near)
    {
        tilt.Scale = Vector2.Lerp(tilt.Scale, isUp ? new(0.85f) : new(1, flat), near);
        face.Turn = float.Lerp(face.Turn, isUp ? -side.X * (90 + 45 * side.Y) : 0, near);
    }

    /// <summary>Its two cut sides, as far as they aren't hidden behind it.</summary>
    sealed class Cut(Quarter quarter, Palette filling, float thick, float wide, float deep) : Thing(quarter, order: -1)
    {
        static readonly SKPaint fill = new() { IsAntialias = true };
        static readonly SKPaint line = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = 9, Color = Palette.Crust.Line };
        readonly SKPaint pieces = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round,
            PathEffect = SKPathEffect.CreateDash([0.5f * thick, 0.85f * thick, 0.1f * thick, 0.7f * thick], 0) };

        protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
        {
            painter.Enter(world);
            foreach (var end in (Vector2[])[new(wide, 0), new(0, deep)])
            {
                var isEdge = MathF.Abs(ToLocal(quarter.PlaceOn(end)).X - ToLocal(quarter.PlaceOn(Vector2.Zero)).X) < thick;      // all that is seen of it
                using var whole = Side(end, 0, isEdge ? 0 : 1);
                painter.Canvas.DrawPath(whole, line);
                if (isEdge) continue;
                fill.Color = Palette.Crust.Light;
                painter.Canvas.DrawPath(whole, fill);
                using var middle = Side(end, 0.25f, 0.8f);
                fill.Color = filling.Base;
                painter.Canvas.DrawPath(middle, fill);
                using var row = Side(end, 0.52f, 0.52f);
                foreach (var (colour, width) in new[] { (filling.Line, 0.58f), (filling.Light, 0.44f) })
                {
                    (pieces.Color, pieces.StrokeWidth) = (colour, width * thick);
                    painter.Canvas.DrawPath(row, pieces);
                }
            }
        }

        SKPath Side(Vector2 end, float from, float to)
        {
            var (a, b) = (ToLocal(quarter.PlaceOn(Vector2.Zero)), ToLocal(quarter.PlaceOn(end)));
            using var pen = new SKPathBuilder();
            pen.AddPoly([new(a.X, from * thick - a.Y), new(b.X, from * thick - b.Y), new(b.X, to * thick - b.Y), new(a.X, to * thick - a.Y)]);
            return pen.Detach();
        }
    }
}
