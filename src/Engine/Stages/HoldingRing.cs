using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Grows round the finger of a hint for as long as that stays down: this isn't a tap.</summary>
sealed class HoldingRing(Thing parent) : Thing(parent, order: -1)
{
    const float Radius = 74;
    static readonly SKRect round = new(-Radius, -Radius, Radius, Radius);
    static readonly SKPaint edge = Pencil(30, 0x84451A), track = Pencil(20, 0xFFFAE0), light = Pencil(20, 0xFFC438);

    /// <summary>How much of it is closed.</summary>
    public float Part { private get; set; }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (Part is <= 0 or >= 1) return;
        painter.Enter(world);
        painter.Canvas.DrawOval(round, edge);
        painter.Canvas.DrawOval(round, track);
        painter.Canvas.DrawArc(round, -90, 360 * Part, useCenter: false, light);
    }

    internal static SKPaint Pencil(float width, uint colour) => new()
    {
        Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, IsAntialias = true, Color = new SKColor(0xFF000000 | colour),
    };
}
