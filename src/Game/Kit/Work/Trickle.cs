using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A liquid on its way down: a round drop comes first, it runs and splashes, and thins out at its end.</summary>
sealed class Trickle : Thing
{
    const float Step = 10, Speed = 1300;
    readonly Palette colour;
    readonly Image? splash;
    readonly Func<float> ground;
    readonly Func<Vector2>? source;
    readonly SKPaint paint = new() { IsAntialias = true, StrokeJoin = SKStrokeJoin.Round };
    float head, tail, run;
    bool runs = true;

    /// <param name="mouth">Where it comes from, as a place of what it runs onto.</param>
    /// <param name="ground">How high on that it lands.</param>
    public Trickle(Thing onto, Liquid liquid, Vector2 mouth, Func<float> ground) : base(onto, mouth.X, mouth.Y, order: 50)
    {
        (colour, this.ground, LetsPressesThrough) = (liquid.Colour, ground, true);
        if (liquid.Splash is not null) splash = new(this, liquid.Splash, width: 120, order: 1) { IsVisible = false };
    }

    /// <param name="source">Where it comes from in the scene: it hangs on that however what it runs into grows.</param>
    public Trickle(Thing onto, Liquid liquid, Func<Vector2> source, Func<float> ground) : this(onto, liquid, onto.ToLocal(source()), ground) => this.source = source;

    public float Width { get; init; } = 30;
    /// <summary>How much of its width it has lost where it lands, from 0 to 1.</summary>
    public float Thins { get; init; }

    /// <summary>Or what it ran onto was taken away.</summary>
    public bool HasLanded => head >= Depth || IsGone;

    /// <summary>Nothing more comes from above: its end falls after it.</summary>
    public async Task RunDry()
    {
        runs = false;
        await Until(() => tail >= Depth || IsGone);
        Remove();
    }

    float Depth => Position.Y - ground();
    float Drop => 0.73f * Width * (1 - Thins);

    protected override void Advance(float seconds)
    {
        if (runs && source is not null) Position = Parent!.ToLocal(source());
        var way = Speed * seconds;
        run += way;
        head = MathF.Min(head + way, Depth);
        if (!runs) tail = MathF.Min(tail + way, Depth);
        if (splash is null) return;
        splash.IsVisible = HasLanded && tail < Depth;
        splash.Position = new(0, splash.Height * 0.3f - Depth);
        splash.Scale = new(MathF.Sin(run / 90) > 0 ? 1 : -1, 0.7f + 0.2f * MathF.Sin(run / 50));
    }

    /// <summary>From its middle to its side, so far below its mouth.</summary>
    float Side(float down)
    {
        var (fromTail, fromHead) = (down - tail, head - down);
        var side = Width / 2 * (1 + 0.1f * MathF.Sin((down - run) / 26)) * (1 - Thins * down / Depth);
        // From a lip it comes round, and at last only a thread is left.
        side *= MathF.Sqrt(MathF.Min(1, fromTail / (runs ? 12 : 160)));
        if (HasLanded) return side * (1 + 0.6f * MathF.Max(0, 1 - fromHead / 24));
        var drop = MathF.Sqrt(MathF.Max(0, Drop * Drop - (fromHead - Drop) * (fromHead - Drop)));
        return fromHead < Drop ? drop : MathF.Max(side, drop);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (head - tail < 1) return;
        painter.Enter(world);
        using var shape = Shape();
        var canvas = painter.Canvas;
        (paint.Style, paint.StrokeWidth, paint.Color) = (SKPaintStyle.Stroke, 0.3f * Width, colour.Line);
        canvas.DrawPath(shape, paint);
        (paint.Style, paint.Color) = (SKPaintStyle.Fill, colour.Shade);
        canvas.DrawPath(shape, paint);
        canvas.Save();
        canvas.ClipPath(shape, antialias: true);
        canvas.Translate(-0.22f * Width, 0);
        paint.Color = colour.Base;
        canvas.DrawPath(shape, paint);
        canvas.Translate(-0.42f * Width, 0);
        paint.Color = colour.Light;
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    SKPath Shape()
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(0, tail);
        for (var down = tail + Step / 2; down < head; down += Step) outline.LineTo(Side(down), down);
        if (HasLanded) outline.QuadTo(0, head + 10, -Side(head), head);
        else outline.LineTo(0, head);
        for (var down = head - Step / 2; down > tail; down -= Step) outline.LineTo(-Side(down), down);
        outline.Close();
        return outline.Detach();
    }
}
