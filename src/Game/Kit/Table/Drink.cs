using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What is in a vessel. In a glass one sees all of it: scaled down to where its surface is now, it is drawn in its full size, and ends there.</summary>
sealed class Drink : Stencil
{
    readonly Vessel glass;

    public Drink(Vessel glass) : base(glass, 0, 0, order: 0) => (this.glass, ShowsOutside) = (glass, true);

    protected override bool HasShape => glass.Ware.Rest == 0 && Scale.Y is > 0 and < 1;
    protected override SKRect Bounds => default;
    protected override void DrawShape(Painter painter, in Matrix3x2 world) { }

    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        var (canvas, middle, half) = (painter.Canvas, glass.Middle, glass.Surface / 2);
        var whole = Matrix3x2.CreateTranslation(-Position) * Matrix3x2.CreateScale(Vector2.One / Scale) * world;
        canvas.Clear();
        DrawAgain(painter, whole);
        // All of it once more, further down: of that only the surface, and what looks out of it.
        var surface = Matrix3x2.CreateScale(Scale.X, middle) * Matrix3x2.CreateTranslation(0, Position.Y + (Scale.Y - 1) * middle.Y) * whole;
        using var pen = new SKPathBuilder();
        pen.AddRect(new(-9 * half, -9 * half, 9 * half, -middle.Y));
        pen.AddOval(new(middle.X - half, -middle.Y - Tabletop.Flat * half, middle.X + half, -middle.Y + Tabletop.Flat * half));
        using var above = pen.Detach();
        painter.Enter(surface);
        canvas.Save();
        canvas.ClipPath(above, antialias: true);
        canvas.Clear();
        DrawAgain(painter, surface);
        canvas.Restore();
    }
}
