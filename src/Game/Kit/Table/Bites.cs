using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What lies on it is eaten bite by bite. Each one shows what the food is like inside, and takes along what nobody would leave.</summary>
public sealed class Bites : Stencil
{
    const float Usual = 72, Tooth = 1.25f, Soft = 0.4f, Thick = 0.24f, Line = 0.1f, Outline = 0.15f;     // parts of a bite's size
    static readonly SKPaint hole = new() { IsAntialias = true }, onFood = new() { BlendMode = SKBlendMode.SrcATop };
    // Jelly, too.
    static readonly SKPaint solid = new() { BlendMode = SKBlendMode.DstIn,
        ColorFilter = SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 8, 0]) };
    readonly SKPaint edge = new() { Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };
    readonly float size, fine;                       // a larger mouth has more teeth, and not larger ones
    readonly Particles crumbs;
    readonly Remains remains;
    readonly List<(SKPath Shape, Palette Inside)> mouthfuls = [];
    SKPath scraps = new();                           // what went along with them
    SKPath bitten = new();                           // where its front is gone: all of these

    /// <param name="size">From the middle of a bite to its edge.</param>
    public Bites(Thing parent, float x, float y, float size, int order = 1) : base(parent, x, y, order)
    {
        (this.size, fine, ShowsOutside) = (size, MathF.Min(1, Usual / size), true);
        (remains, crumbs) = (new(this, Grain), new(parent, parent is Character ? Sprays.Dribble : Sprays.Crumbs, order: order + 1));
    }

    /// <summary>What the food is like inside, if not as each part of it looks.</summary>
    public Palette? Crumb { get; set; }
    /// <summary>Whether somebody has bitten into it: from then on it stands still.</summary>
    public bool IsBegun => !bitten.IsEmpty;
    /// <summary>How much of it is left, from 0 to 1.</summary>
    public float Left => IsBegun ? remains.Part : 1;
    float Edge => Thick * fine * size;
    float Stroke => Line * fine * size;
    float Grain => fine * size / 6;

    /// <summary>Crunch! Just where the finger is, or where something is left beside it: it tells where that was.</summary>
    public Vector2 Bite()
    {
        var finger = Scene.Loop.Pointer.Place;
        var place = Nearest(finger) is { } near && Vector2.Distance(ToLocal(near), ToLocal(finger)) > size / 2 ? near : finger;
        BiteOff(place, isHeld: true).Remove();
        return place;
    }

    /// <summary>The place of the scene nearest to this one where something is left.</summary>
    public Vector2? Nearest(Vector2 place)
    {
        remains.Look();
        return remains.Nearest(ToLocal(place)) is { } near ? ToScene(near) : null;
    }

    /// <summary>The next one from the top down, not far from this place of the scene.</summary>
    public Vector2? Uppermost(Vector2 place)
    {
        remains.Look();
        return remains.Uppermost(ToLocal(place), size) is { } top ? ToScene(top) : null;
    }

    /// <summary>A bite at this place of the scene.</summary>
    public void Bite(Vector2 place) => BiteOff(place).Remove();

    /// <summary>One more from the top, if anything is left: for somebody who wasn't asked.</summary>
    public void Nibble(Vector2 near)
    {
        if (IsShown && Uppermost(near) is { } top) Bite(top);
    }

    /// <summary>The same for somebody else, who gets what was bitten off.</summary>
    /// <param name="isHeld">It may be anywhere, and what is above doesn't fall.</param>
    internal Morsel BiteOff(Vector2 place, bool isHeld = false)
    {
        remains.Look();
        var at = ToLocal(place);
        var mouthful = Mouth(at);
        var (gone, torn, middle) = remains.Take(place => mouthful.Contains(place.X, -place.Y), isHeld);
        scraps = gone is null ? Whole() : Round(gone, torn);
        var inside = Crumb ?? Insides.At(this, place) ?? Insides.Of(this);
        var morsel = new Morsel(this, Mouth(middle, middle, size), Stroke, inside);
        var rim = at - new Vector2(0, size);         // most of it that stays
        Open(mouthful, at - new Vector2(0, size / 2), Crumb ?? Insides.At(this, ToScene(rim)) ?? inside);
        return morsel;
    }

    /// <summary>A bite of any size, round this place of it.</summary>
    internal void Open(Vector2 at, float size) => Open(Mouth(at, at, size), at - new Vector2(0, size), Crumb ?? Insides.Of(this));

    /// <param name="lip">From where crumbs fall.</param>
    void Open(SKPath mouthful, Vector2 lip, Palette inside)
    {
        mouthfuls.Add((mouthful, inside));
        bitten = Together([scraps, .. mouthfuls.Select(static mouthful => mouthful.Shape)]);
        Play(Effects.BiteCrunchy);
        crumbs.Burst(6, crumbs.ToLocal(ToScene(lip)), Sprays.CrumbOf(inside));
        Squash(0.04f);
    }

    /// <summary>They lie over each other, and all run the same way round: shapes can't always be joined.</summary>
    static SKPath Together(IEnumerable<SKPath> shapes)
    {
        using var pen = new SKPathBuilder();
        foreach (var shape in shapes) pen.AddPath(shape);
        return pen.Detach();
    }

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        mouthfuls.Clear();
        (scraps, bitten) = (new(), new());
        remains.Forget();
    }

    /// <summary>Round this place, and as far as the end of the food if only a narrow rest would stay there.</summary>
    SKPath Mouth(Vector2 at)
    {
        const float rest = 2.2f, least = 1.5f;       // parts of its size
        var (left, right) = remains.Reach(at, size / 2);
        var (toLeft, toRight) = (at.X - left, right - at.X);
        var isLeft = toLeft < toRight;
        return Mouth(at - new Vector2(toLeft < size * (isLeft ? rest : least) ? MathF.Max(0, toLeft) : 0, 0),
            at + new Vector2(toRight < size * (isLeft ? least : rest) ? MathF.Max(0, toRight) : 0, 0), size);
    }

    /// <summary>The marks of soft round teeth, all round.</summary>
    SKPath Mouth(Vector2 from, Vector2 to, float size)
    {
        const int steps = 12;                        // for each tooth
        var (straight, round) = (to.X - from.X, MathF.PI * size);
        var all = 2 * (straight + round);
        var teeth = (int)MathF.Round(all / (Tooth * this.size * fine));
        using var pen = new SKPathBuilder();
        pen.AddPoly([.. Enumerable.Range(0, teeth * steps).Select(i =>
        {
            var way = i * all / (teeth * steps);
            var deep = Soft * this.size * fine * (1 - MathF.Sqrt(0.1f + 0.9f * MathF.Pow(MathF.Sin(i * MathF.PI / steps), 2)));
            var (end, turn) = way < round ? (to, way / size) : way < round + straight ? (to - new Vector2(way - round, 0), MathF.PI)
                : way < 2 * round + straight ? (from, MathF.PI + (way - round - straight) / size) : (from + new Vector2(way - 2 * round - straight, 0), 0);
            var place = end + (size - deep) * new Vector2(MathF.Sin(turn), MathF.Cos(turn));
            return new SKPoint(place.X, -place.Y);
        })]);
        return pen.Detach();
    }

    /// <summary>With every speck of it.</summary>
    SKPath Whole()
    {
        var ((low, high), margin) = (this.Outline(), new Vector2(2 * Grain));
        (low, high) = (low - margin, high + margin);
        using var pen = new SKPathBuilder();
        pen.AddRect(new(low.X, -high.Y, high.X, -low.Y));
        return pen.Detach();
    }

    /// <summary>Round all these points of the grid, row by row, with the marks of teeth round some.</summary>
    SKPath Round(Vector2[] places, Vector2[] teeth)
    {
        var half = 1.1f * Grain;
        using var pen = new SKPathBuilder();
        for (var i = 0; i < places.Length; i++)
        {
            var from = places[i];
            while (i + 1 < places.Length && places[i + 1].Y == from.Y && places[i + 1].X - places[i].X < 1.5f * Grain) i++;
            pen.AddRoundRect(new(new(from.X - half, -from.Y - half, places[i].X + half, -from.Y + half), half));
        }
        foreach (var tooth in teeth) pen.AddCircle(tooth.X, -tooth.Y, 3.5f * Grain);
        return pen.Detach();
    }

    protected override bool HasShape => IsBegun;
    protected override SKRect Bounds => bitten.Bounds;
    protected override bool LetsThrough(Vector2 local) => !bitten.Contains(local.X, -local.Y);

    /// <summary>The crumb and a line run along each bite, and the food keeps its own outline.</summary>
    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        var canvas = painter.Canvas;
        painter.Enter(world);
        canvas.Save();
        canvas.ClipRect(SKRect.Inflate(bitten.Bounds, Edge, Edge));
        canvas.SaveLayer(onFood);
        Trace(canvas, Edge, static inside => Between(inside.Light, inside.Base));
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            canvas.SaveLayer(solid);
            DrawAgain(painter, Matrix3x2.CreateTranslation(Outline * fine * size * new Vector2(side, 1)) * world);
            canvas.Restore();
        }
        painter.Enter(world);
        Trace(canvas, Stroke, static inside => inside.Line);
        canvas.Restore();
        canvas.Restore();
    }

    void Trace(SKCanvas canvas, float wide, Func<Palette, SKColor> colour)
    {
        edge.StrokeWidth = 2 * wide;                 // the inner half is gone
        foreach (var (shape, inside) in mouthfuls.Prepend((scraps, mouthfuls[^1].Inside)))
        {
            edge.Color = colour(inside);
            canvas.DrawPath(shape, edge);
        }
    }

    static SKColor Between(SKColor one, SKColor other) => new((byte)((one.Red + other.Red) / 2), (byte)((one.Green + other.Green) / 2), (byte)((one.Blue + other.Blue) / 2));

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(bitten, hole);
    }
}
