using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A stencil in the shape of a picture.</summary>
public class Mask(Thing parent, Picture shape, float x = 0, float y = 0, float? width = null, int order = 0) : Stencil(parent, x, y, order)
{
    public Picture Shape { get; set; } = shape;
    public float Width { get; set; } = width ?? shape.Size.X;

    internal override IEnumerable<(Picture, float)> Looks => [(Shape, Width)];

    protected override SKRect Bounds
    {
        get
        {
            var height = Width * Shape.Size.Y / Shape.Size.X;
            return SKRect.Inflate(SKRect.Create(-Width / 2, -height / 2, Width, height), 1, 1);
        }
    }

    protected override void DrawShape(Painter painter, in Matrix3x2 world) => painter.Draw(Shape, world, Width, 1);
    protected override bool LetsThrough(Vector2 local) => Shape.CoversAround(local, Width) != ShowsOutside;
}
