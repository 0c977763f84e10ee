using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Shows what is on it only inside the shape of a picture, or only outside.</summary>
public sealed class Mask(Thing parent, Picture shape, float x = 0, float y = 0, float? width = null, int order = 0) : Thing(parent, x, y, order)
{
    static readonly SKPaint inside = new() { BlendMode = SKBlendMode.DstIn }, outside = new() { BlendMode = SKBlendMode.DstOut };

    public Picture Shape { get; set; } = shape;
    public float Width { get; set; } = width ?? shape.Size.X;
    public bool ShowsOutside { get; set; }

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible) return;
        var canvas = painter.Canvas;
        canvas.SaveLayer();
        base.DrawAll(painter, parent, opacity);
        canvas.SaveLayer(ShowsOutside ? outside : inside);
        painter.Draw(Shape, Local * parent, Width, 1);
        canvas.Restore();
        canvas.Restore();
    }

    protected override bool LetsThrough(Vector2 local)
    {
        var unit = Shape.Size.X / Width;
        return Shape.Covers(Shape.Size / 2 + new Vector2(local.X, -local.Y) * unit) != ShowsOutside;
    }
}

/// <summary>Shows what is on it only where something was rubbed over it: butter that is spread, oil that is brushed on.</summary>
public sealed class Smear(Thing parent, float x = 0, float y = 0, float thickness = 120, int order = 0) : Thing(parent, x, y, order)
{
    static readonly SKPaint inside = new() { BlendMode = SKBlendMode.DstIn };
    readonly SKPaint brush = new() { Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = thickness, IsAntialias = true };
    readonly SKPathBuilder line = new();
    SKPath path = new();
    SKPoint? last;

    /// <summary>Draws on from the last point, or from here when that is far away.</summary>
    public void Touch(Vector2 place)
    {
        var at = ToLocal(place);
        var point = new SKPoint(at.X, -at.Y);
        if (last is not { } before || SKPoint.Distance(before, point) > 2 * thickness) line.MoveTo(point);
        line.LineTo(point);
        last = point;
        path.Dispose();
        path = line.Snapshot();
    }

    internal override void DrawAll(Painter painter, in Matrix3x2 parent, float opacity)
    {
        if (!IsVisible || path.IsEmpty) return;
        painter.Canvas.SaveLayer();
        base.DrawAll(painter, parent, opacity);
        painter.Canvas.SaveLayer(inside);
        painter.Enter(Local * parent);
        painter.Canvas.DrawPath(path, brush);
        painter.Canvas.Restore();
        painter.Canvas.Restore();
    }
}
