using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Rope, thread or string from above, behind all who watch, with something on its end for a while.</summary>
public sealed class Rope : Thing
{
    readonly SKPaint core, rim;
    readonly float loop;
    readonly Thing end;
    Thing? load;
    Vector2 top;                                     // of the load, where it hangs
    bool hasHook;

    public Rope(Thing parent, Palette colour, float thickness = 9) : base(parent, order: Layers.Friends - 1)
    {
        LetsPressesThrough = true;
        (core, rim) = (Line(colour.Base, thickness), Line(colour.Line, thickness + 8));
        loop = thickness + 7;
        end = new(this);
    }

    /// <summary>How high its upper end is: who holds it may be seen there, as a part of it.</summary>
    public float Top { get; init; } = 640;
    /// <summary>How far its upper end goes with the load, as a part of that way.</summary>
    public float Glide { get; init; } = 0.6f;
    /// <summary>What holds the load, if it isn't a loop.</summary>
    public Picture Hook
    {
        init
        {
            _ = new Image(end, value, 0, 10, 60) { LetsPressesThrough = true };
            hasHook = true;
        }
    }

    /// <summary>This hangs on it from now on.</summary>
    public void Hold(Thing thing)
    {
        (load, top) = (thing, TopOf(thing));
        Follow();
    }

    /// <summary>Up it goes for good, without its load.</summary>
    public async Task LetGo()
    {
        load = null;
        await MoveTo(Position + new Vector2(0, 1200), 0.25f, ease: Ease.In).AndGone();
    }

    static Vector2 TopOf(Thing thing)
    {
        const float step = 6;
        var (low, high) = thing.Outline();
        var top = new Vector2((low.X + high.X) / 2, high.Y);
        for (var place = top; place.Y > low.Y; place.Y -= step) if (thing.Covers(thing.ToScene(place))) return place;
        return top;
    }

    protected override void Advance(float seconds) => Follow();

    void Follow()
    {
        if (load is not { IsGone: false }) return;
        var (from, to) = (load.Place, load.Parent!.ToScene(load.Rest));
        Position = Parent!.ToLocal(new(float.Lerp(to.X, from.X, Glide), Top));
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        if (load is { IsGone: false }) end.Position = ToLocal(load.ToScene(top));       // only now it moves no more
        var (x, y) = (end.Position.X, -end.Position.Y);
        foreach (var paint in (ReadOnlySpan<SKPaint>)[rim, core])
        {
            painter.Canvas.DrawLine(0, 0, x, hasHook ? y : y - 2 * loop, paint);
            if (!hasHook) painter.Canvas.DrawCircle(x, y - loop, loop, paint);
        }
    }

    static SKPaint Line(SKColor colour, float width) =>
        new() { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, Color = colour, StrokeWidth = width };
}
