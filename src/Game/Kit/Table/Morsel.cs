using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>A round mouthful of food that has come off, with all that lay on it.</summary>
sealed class Morsel : Stencil
{
    static readonly SKPaint line = new() { Style = SKPaintStyle.Stroke, BlendMode = SKBlendMode.SrcATop, IsAntialias = true };
    static readonly SKPaint inside = new() { IsAntialias = true }, below = new() { BlendMode = SKBlendMode.DstOver, IsAntialias = true };
    readonly SKPath shape;
    readonly float edge;

    /// <param name="shape">In the space of the food, y down.</param>
    /// <param name="edge">How thick a line goes round it.</param>
    /// <param name="crumb">What it is like inside.</param>
    public Morsel(Thing food, SKPath shape, float edge, Palette crumb) : base(food.Scene, 0, 0, Layers.Controls - 2)
    {
        var middle = new Vector2(shape.Bounds.MidX, -shape.Bounds.MidY);
        (Position, Turn, Scale, LetsPressesThrough) = (food.ToScene(middle), food.TurnInScene, food.ScaleInScene, true);
        using var pen = new SKPathBuilder();
        pen.AddPath(shape, -middle.X, middle.Y);
        (this.shape, this.edge, Crumb) = (pen.Detach(), edge, crumb);
        _ = new Echo(this, food, -middle.X, -middle.Y);
    }

    public Palette Crumb { get; }
    public override Vector2 Extent => new(shape.Bounds.Width / 2, shape.Bounds.Height / 2);
    protected override SKRect Bounds => shape.Bounds;

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(shape, inside);
    }

    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        below.Color = Crumb.Light;                   // also where the food had an end
        painter.Canvas.DrawPath(shape, below);
        (line.Color, line.StrokeWidth) = (Crumb.Line, 2 * edge);
        painter.Canvas.DrawPath(shape, line);
    }
}
