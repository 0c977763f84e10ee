using SkiaSharp;
namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>Stands on its plate and trembles. A poke runs once round it, and out it wobbles as somebody else.</summary>
sealed class Jelly : Thing
{
    const float Foot = -290, High = 660, Trip = 0.5f;
    static readonly Dictionary<Twin, Vector2[]> outlines = [];

    readonly SKPaint fill = new() { IsAntialias = true };
    readonly SKPaint stroke = new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeJoin = SKStrokeJoin.Round, StrokeCap = SKStrokeCap.Round };
    readonly SKPathBuilder pen = new();
    readonly Vector2[] points = new Vector2[Outline.Count];
    readonly Image features;
    readonly Thing dimple;
    Palette colour = Palette.Berry;
    Vector2[] before = OutlineOf(Twin.Itself), after = OutlineOf(Twin.Itself);
    Spring shape = new(1), lean = new(0), height = new(1);
    float dent, dentLeft;

    public Jelly(Thing parent, float x, float y) : base(parent, x, y)
    {
        _ = new Image(this, Vessels.PlateWhite, 0, Foot + 8, 640, order: -1);
        features = new(this, Twin.Itself.Features, width: 500, order: 1) { LetsPressesThrough = true };
        dimple = new(this, order: 2) { Scale = Vector2.Zero };
        Advance(0);
    }

    public Twin Twin { get; private set; } = Twin.Itself;
    public override Vector2 Extent => new(330, 350);

    static Vector2[] OutlineOf(Twin twin) => outlines.TryGetValue(twin, out var known) ? known : outlines[twin] = Outline.Of(twin);

    /// <summary>It is of this colour from now on, and lies flat until it is let out.</summary>
    public void Set(Palette colour)
    {
        this.colour = colour;
        features.Picture = Twin.Features.Recoloured(Palette.Berry, colour);
        (height.Value, height.Aim) = (0.3f, 0.3f);
    }

    /// <summary>Springs up to its full height.</summary>
    public void Rise()
    {
        height.Aim = 1;
        Scene.Speaker.Play(Effects.Boing);
    }

    /// <summary>Something shook it.</summary>
    public void Jolt(float sideways) => lean.Speed += sideways;

    /// <summary>The finger sinks in, the dent runs round, and out comes this one.</summary>
    public async Task Become(Twin twin, Vector2 finger)
    {
        var at = ToLocal(finger);
        Scene.Speaker.Play(Effects.Bubble, speed: 0.6f);
        Jolt(at.X > 0 ? -900 : 900);
        height.Speed -= 2.5f;
        (dent, dentLeft) = (Nearest(at), Trip);
        Melt(Twin.Itself);
        await features.ScaleTo(0, 0.15f);
        await After(Trip - 0.1f);
        Twin = twin;
        Melt(twin);
        Scene.Speaker.Play(Effects.Boing, speed: 1.2f);
        height.Speed += 3;
        features.Picture = twin.Features.Recoloured(Palette.Berry, colour);
        await features.ScaleTo(1, 0.35f, ease: Ease.Back);
        Scene.Speaker.Play(twin.Noise);
    }

    void Melt(Twin into)
    {
        before = [.. before.Zip(after, (from, to) => Vector2.Lerp(from, to, shape.Value))];
        (after, shape.Value, shape.Speed) = (OutlineOf(into), 0, 0);
    }

    int Nearest(Vector2 place) => Enumerable.Range(0, points.Length).MinBy(i => Vector2.DistanceSquared(points[i], place));

    protected override void Advance(float seconds)
    {
        shape.Pull(260, 9, seconds);
        lean.Pull(190, 4, seconds);
        height.Pull(210, 6, seconds);
        dentLeft = MathF.Max(0, dentLeft - seconds);
        dent += seconds / Trip * Outline.Count;
        var breath = MathF.Sin(Scene.Clock.Now * 2.6f);
        for (var i = 0; i < points.Length; i++)
        {
            var point = Vector2.Lerp(before[i], after[i], shape.Value);
            var off = MathF.Abs(i - dent % Outline.Count);
            off = MathF.Min(off, Outline.Count - off) / 11;
            if (dentLeft > 0 && off < 3) point = Vector2.Lerp(point, new(0, -240), 0.4f * MathF.Exp(-off * off));
            points[i] = Bend(point, breath);
        }
        features.Position = Bend(new(0, -High / 2), breath);
    }

    // The higher, the further it sways.
    Vector2 Bend(Vector2 point, float breath)
    {
        var up = -point.Y / High;
        return new(point.X * (1.5f - 0.5f * height.Value) + (lean.Value + 5 * breath) * up * up, Foot - point.Y * (height.Value + 0.008f * breath));
    }

    protected override bool Shows(Vector2 local, float margin)
    {
        using var path = Path();
        return path.Contains(local.X, -local.Y);
    }

    SKPath Path()
    {
        pen.MoveTo(points[0].X, -points[0].Y);
        for (var i = 1; i < points.Length; i++) pen.LineTo(points[i].X, -points[i].Y);
        var (left, right) = (points[0].X, points[^1].X);
        const int waves = 5;
        for (var i = 0; i < waves; i++)
        {
            var (from, to) = (float.Lerp(right, left, i / (float)waves), float.Lerp(right, left, (i + 1f) / waves));
            pen.QuadTo((from + to) / 2, -Foot + 34, to, -Foot);
        }
        pen.Close();
        return pen.Detach();
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        using var path = Path();
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.ClipPath(path, antialias: true);
        fill.Color = colour.Base.WithAlpha(235);
        canvas.DrawPath(path, fill);
        Line(canvas, path, colour.Shade, 64, -20, -18);
        Line(canvas, path, colour.Light, 10, 13, 12);
        canvas.Restore();
        Line(canvas, path, colour.Line, 12);
    }

    void Line(SKCanvas canvas, SKPath path, SKColor colour, float width, float x = 0, float y = 0)
    {
        (stroke.Color, stroke.StrokeWidth) = (colour, width);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.DrawPath(path, stroke);
        canvas.Restore();
    }
}
