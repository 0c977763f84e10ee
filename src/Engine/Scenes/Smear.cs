using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>What the child has drawn: no picture has it, and a piece that is cut off has its own part of it.</summary>
public interface IDrawn
{
    /// <summary>The same once more, on something else.</summary>
    void CopyTo(Thing other, Vector2 place);
}

/// <summary>A stencil that is painted by rubbing: butter that is spread, oil that is brushed on, dirt that is wiped off.</summary>
public sealed class Smear(Thing parent, float x = 0, float y = 0, float thickness = 120, int order = 0) : Stencil(parent, x, y, order), IDrawn
{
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

    public void CopyTo(Thing other, Vector2 place)
    {
        var copy = new Smear(other, place.X, place.Y, thickness, Order) { path = new(path) };
        foreach (var image in Children.OfType<Image>()) _ = new Image(copy, image.Picture, image.Position.X, image.Position.Y, image.Width) { Tint = image.Tint };
    }

    /// <summary>How far its edge is blurred, as that of a film of water is.</summary>
    public float Softness { init => brush.MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, value); }

    protected override bool HasShape => !path.IsEmpty;

    protected override SKRect Bounds => SKRect.Inflate(path.Bounds, thickness / 2, thickness / 2);

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(path, brush);
    }

    // A film has no hold: the press means what it lies on.
    protected override bool LetsThrough(Vector2 local) => false;
}
