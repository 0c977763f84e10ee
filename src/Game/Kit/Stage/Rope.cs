using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Rope, thread or ribbon from above, with something on its end for a while.</summary>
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

    /// <summary>What is put on it hangs there too, and stays when the load is gone: a hook, a kite.</summary>
    public Thing End => end;

    /// <summary>This hangs on it from now on.</summary>
    public void Hold(Thing thing)
    {
        (load, IsVisible) = (thing, true);
        Position = Parent!.ToLocal(new(thing.Parent!.ToScene(thing.Rest).X, 640));
        Follow();
    }

    /// <summary>It is pulled up again, without its load.</summary>
    public async Task LetGo()
    {
        load = null;
        await end.MoveTo(Vector2.Zero, 0.5f, ease: Ease.In);
        IsVisible = false;
    }

    protected override void Advance(float seconds) => Follow();

    void Follow()
    {
        if (load is { IsGone: false }) end.Position = ToLocal(load.ToScene(0, 0.8f * load.Extent.Y));
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        foreach (var paint in (ReadOnlySpan<SKPaint>)[rim, core]) painter.Canvas.DrawLine(0, 0, end.Position.X, -end.Position.Y, paint);
    }

    static SKPaint Line(SKColor colour, float width) => new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, Color = colour, StrokeWidth = width };
}
