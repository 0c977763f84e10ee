using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What lies on it can be eaten by taps: each bite takes a piece out of the picture, just where the finger is.</summary>
public sealed class Bites : Stencil
{
    const int Teeth = 11;
    const float Jaw = 0.8f, Tooth = 0.3f;            // parts of a bite's size
    readonly float size;
    readonly SKPathBuilder marks = new();
    readonly Particles crumbs;
    SKPath bitten = new();

    /// <param name="size">From the middle of a bite to its edge.</param>
    public Bites(Thing parent, float x, float y, float size, int order = 1) : base(parent, x, y, order)
    {
        (this.size, ShowsOutside) = (size, true);
        crumbs = new(parent, Sprays.Crumbs, order: order + 1);
        _ = new Rim(this);
    }

    /// <summary>Crunch! Just where the finger is: it tells where that was.</summary>
    public Vector2 Bite()
    {
        var place = Scene.Loop.Pointer.Place;
        Bite(place);
        return place;
    }

    /// <summary>A bite at this place of the scene.</summary>
    public void Bite(Vector2 place)
    {
        var at = ToLocal(place);
        marks.AddCircle(at.X, -at.Y, Jaw * size);
        for (var i = 0; i < Teeth; i++)
        {
            var (up, along) = MathF.SinCos(i * MathF.Tau / Teeth);
            marks.AddCircle(at.X + along * Jaw * size, -at.Y + up * Jaw * size, Tooth * size);
        }
        bitten.Dispose();
        bitten = marks.Snapshot();
        Scene.Speaker.Play(Effects.BiteCrunchy);
        crumbs.Burst(12, crumbs.ToLocal(place));
        this.Squash(0.04f);
    }

    /// <summary>All of it is there again.</summary>
    public void Heal()
    {
        marks.Reset();
        bitten.Dispose();
        bitten = new();
    }

    protected override bool HasShape => !bitten.IsEmpty;
    protected override SKRect Bounds => bitten.Bounds;
    protected override bool LetsThrough(Vector2 local) => !bitten.Contains(local.X, -local.Y);

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(bitten, hole);
    }

    static readonly SKPaint hole = new() { IsAntialias = true };

    /// <summary>The outline that everything has: it is drawn where there is something left.</summary>
    sealed class Rim(Bites bites) : Thing(bites, order: 900)
    {
        static readonly SKPaint line = new()
        {
            Style = SKPaintStyle.Stroke, StrokeWidth = 14, Color = Palette.Crust.Line, BlendMode = SKBlendMode.SrcATop, IsAntialias = true,
        };

        protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
        {
            if (!bites.HasShape) return;
            painter.Enter(world);
            painter.Canvas.DrawPath(bites.bitten, line);
        }
    }
}
