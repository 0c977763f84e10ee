using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Rope, thread or string from above, with something on its end for a while.</summary>
public sealed class Rope : Thing
{
    readonly SKPaint core, rim;
    readonly Thing end;
    Thing? load;

    public Rope(Thing parent, Palette colour, float thickness = 9) : base(parent, order: Layers.Controls - 3)
    {
        LetsPressesThrough = true;
        (core, rim) = (Line(colour.Base, thickness), Line(colour.Line, thickness + 8));
        end = new(this);
    }

    /// <summary>How high its upper end is: who holds it may be seen there, as a part of it.</summary>
    public float Top { get; init; } = 640;
    /// <summary>What holds the load, if it isn't a knot.</summary>
    public Picture Hook { init => _ = new Image(end, value, 0, 10, 60) { LetsPressesThrough = true }; }

    /// <summary>This hangs on it from now on.</summary>
    public void Hold(Thing thing)
    {
        load = thing;
        Follow();
    }

    /// <summary>Off it goes for good, without its load.</summary>
    public async Task LetGo()
    {
        load = null;
        Alongside(end.MoveTo(new Vector2(-40, -60), 0.5f));
        await MoveTo(Position + new Vector2(260, 800), 0.9f, ease: Ease.In);
        Remove();
    }

    protected override void Advance(float seconds) => Follow();

    void Follow()
    {
        if (load is not { IsGone: false }) return;
        var (from, to) = (load.Place, load.Parent!.ToScene(load.Rest));
        Position = Parent!.ToLocal(new(float.Lerp(to.X, from.X, 0.6f), Top));
        end.Position = ToLocal(load.ToScene(0, 0.8f * load.Extent.Y));
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        foreach (var paint in (ReadOnlySpan<SKPaint>)[rim, core]) painter.Canvas.DrawLine(0, 0, end.Position.X, -end.Position.Y, paint);
    }

    static SKPaint Line(SKColor colour, float width) => new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, Color = colour, StrokeWidth = width };
}
