using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What lies on it is eaten bite by bite. Each one shows what the food is like inside, and what has nothing under it any more falls.</summary>
public sealed class Bites : Stencil
{
    const int Teeth = 11, Points = 8;
    const float Usual = 72, Reach = 1.08f, Tooth = 0.24f, Thick = 0.36f, Line = 0.1f;     // parts of a bite's size
    static readonly SKPaint hole = new() { IsAntialias = true }, away = new() { BlendMode = SKBlendMode.DstOut, IsAntialias = true };
    static readonly SKPaint solid = new() { BlendMode = SKBlendMode.DstOut, ColorFilter = SKColorFilter.CreateColorMatrix([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 8, 0]) };    // jelly, too
    static readonly SKPaint crumb = new() { BlendMode = SKBlendMode.SrcATop, IsAntialias = true };
    static readonly SKPaint line = new() { Style = SKPaintStyle.Stroke, Color = Palette.Crust.Line, BlendMode = SKBlendMode.SrcATop, IsAntialias = true };
    static readonly SKColor pale = Palette.Cream.Base.WithAlpha(150);
    readonly float size, fine;                       // a larger mouth has more teeth, and not larger ones
    readonly Particles crumbs;
    readonly Remains remains;
    readonly SKPathBuilder marks = new();
    SKPath bitten = new();                           // where its front is gone

    /// <param name="size">From the middle of a bite to its edge.</param>
    public Bites(Thing parent, float x, float y, float size, int order = 1) : base(parent, x, y, order)
    {
        (this.size, fine, ShowsOutside) = (size, MathF.Min(1, Usual / size), true);
        (remains, crumbs) = (new(this, Grain), new(parent, Sprays.Crumbs, order: order + 1));
    }

    /// <summary>What the food is like inside. If nothing tells it, each part of it is paler there.</summary>
    public Palette? Crumb { get; set; } = Palette.Cream;
    // One looks at it from above: of what is behind the front only the lower edge is seen.
    float Edge => Thick * fine * size;
    float Stroke => Line * fine * size;
    float Grain => fine * size / 6;

    /// <summary>Crunch! Just where the finger is, or where something is left beside it: it tells where that was.</summary>
    public Vector2 Bite()
    {
        remains.Look();
        var finger = ToLocal(Scene.Loop.Pointer.Place);
        var place = ToScene(remains.Nearest(finger) is { } near && Vector2.Distance(near, finger) > size / 2 ? near : finger);
        Bite(place);
        return place;
    }

    /// <summary>The next one from the top down, above or below this place of the scene.</summary>
    public Vector2? Uppermost(Vector2 place)
    {
        remains.Look();
        return remains.Uppermost(ToLocal(place)) is { } top ? ToScene(top - new Vector2(0, 0.4f * size)) : null;
    }

    /// <summary>A bite at this place of the scene.</summary>
    public void Bite(Vector2 place)
    {
        Open(ToLocal(place), size);
        remains.Look();
        var (at, reach) = (ToLocal(place), 1.6f * size);
        foreach (var piece in remains.Loose(at, reach)) Drop(piece);
        remains.Look();
        foreach (var (from, to) in remains.Gaps(at, reach)) Clear(from, to);
        Renew();
    }

    /// <summary>A row from here to there, with round ends: no straight cut is ever seen.</summary>
    void Clear(Vector2 from, Vector2 to) =>
        marks.AddRoundRect(new(new(from.X - Grain, -from.Y - Grain, to.X + Grain, -to.Y + Grain), Grain / 2), SKPathDirection.CounterClockwise);

    void Renew()
    {
        bitten.Dispose();
        bitten = marks.Snapshot();
    }

    /// <summary>The same for somebody else, who gets what was bitten off.</summary>
    internal Morsel BiteOff(Vector2 place)
    {
        using var pen = new SKPathBuilder();
        pen.AddPoly(Mouth(ToLocal(place), size));
        using var mouth = pen.Detach();
        var morsel = new Morsel(this, mouth, Stroke);
        Bite(place);
        return morsel;
    }

    /// <summary>A bite of any size, round this place of it.</summary>
    internal void Open(Vector2 at, float size)
    {
        marks.AddPoly(Mouth(at, size));
        Renew();
        Scene.Speaker.Play(Effects.BiteCrunchy);
        crumbs.Burst(12, crumbs.ToLocal(ToScene(at)));
        this.Squash(0.04f);
    }

    void Drop(Vector2[] places)
    {
        const int shred = 12;
        var half = 0.75f * Grain;
        using var pen = new SKPathBuilder();
        foreach (var place in places)
        {
            var square = new SKRect(place.X - half, -place.Y - half, place.X + half, -place.Y + half);
            pen.AddRect(square);
            Clear(place, place);
        }
        using var piece = pen.Detach();
        if (places.Length > shred) Alongside(Fall(new(this, piece, 0)));
        Renew();
    }

    async Task Fall(Morsel piece)
    {
        Alongside(piece.TurnTo(piece.Turn + 25, 0.35f));
        Alongside(piece.FadeTo(0, 0.15f, delay: 0.25f));
        await piece.MoveTo(piece.Position - new Vector2(0, 160), 0.4f, ease: Ease.In);
        crumbs.Burst(8, crumbs.ToLocal(piece.Place));
        piece.Remove();
    }

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        marks.Reset();
        Renew();
        remains.Forget();
    }

    /// <summary>The marks of teeth, all round.</summary>
    SKPoint[] Mouth(Vector2 at, float size)
    {
        var teeth = (int)(Teeth / fine);
        return [.. Enumerable.Range(0, teeth * Points).Select(i =>
        {
            var way = size * (Reach - Tooth * fine * (1 - MathF.Abs(MathF.Sin(i * MathF.PI / Points))));
            var (up, along) = MathF.SinCos(i * MathF.Tau / (teeth * Points));
            return new SKPoint(at.X + way * along, -at.Y - way * up);
        })];
    }

    protected override bool HasShape => !bitten.IsEmpty;
    protected override SKRect Bounds => bitten.Bounds;
    protected override bool LetsThrough(Vector2 local) => !bitten.Contains(local.X, -local.Y);

    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        (crumb.Color, line.StrokeWidth) = (Crumb?.Base ?? pale, 2 * Stroke);
        painter.Canvas.DrawPath(bitten, crumb);
        painter.Canvas.Save();
        painter.Canvas.ClipPath(bitten, SKClipOperation.Difference, antialias: true);
        painter.Canvas.DrawPath(bitten, line);
        painter.Canvas.Restore();
        painter.Canvas.Save();
        painter.Canvas.ClipPath(bitten, antialias: true);
        painter.Canvas.Translate(0, -Edge);
        painter.Canvas.DrawPath(bitten, line);
        painter.Canvas.Restore();
    }

    // All that is bitten off, but for the crumb behind what is left of the front.
    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        var behind = Matrix3x2.CreateTranslation(0, Edge) * world;
        painter.Enter(world);
        painter.Canvas.DrawPath(bitten, hole);
        painter.Canvas.Save();
        painter.Canvas.ClipPath(bitten, antialias: true);
        painter.Canvas.SaveLayer(solid);
        DrawAgain(painter, behind);
        painter.Enter(behind);
        painter.Canvas.DrawPath(bitten, away);
        painter.Canvas.Restore();
        painter.Canvas.Restore();
    }
}
