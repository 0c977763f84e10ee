using System.Collections.Concurrent;
using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>From where a picture is uncovered.</summary>
public enum FillFrom
{
    Left, Right, Bottom, Top,
    /// <summary>From what is its lowest part just now, as a liquid lies in a glass however that is held.</summary>
    Ground,
}

/// <summary>A picture in the scene.</summary>
public class Image(Thing parent, Picture picture, float x = 0, float y = 0, float? width = null, int order = 0) : Thing(parent, x, y, order)
{
    static readonly ConcurrentDictionary<SKColor, SKColorFilter> outlines = [];
    SKColorFilter? filter;
    SKColor tint = SKColors.White;
    (Picture Picture, float Width)? seen;            // stays until there are pixels of the next look
    (Matrix3x2 Pose, int Frames) calm;               // for how long it has neither turned nor grown

    public Picture Picture { get; set; } = picture;
    /// <summary>What is on the screen: for some frames still the look before, if a new one has to be drawn first.</summary>
    public Picture? Seen => seen?.Picture;
    public float Width { get; set; } = width ?? picture.Size.X;
    public float Height => Width * Picture.Size.Y / Picture.Size.X;
    public override string Name => Picture.Name;
    internal override IEnumerable<(Picture, float)> Looks => [(Picture, Width)];
    public override Vector2 Extent => new(Width / 2, Height / 2);

    // Pictures have air around them.
    public override (Vector2 Low, Vector2 High)? Hull => Picture.DrawnAround(Width) is var drawn ? (new(drawn.Left, -drawn.Bottom), new(drawn.Right, -drawn.Top)) : null;

    /// <summary>How much of it is uncovered, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }
    /// <summary>What is soft or runs ends in waves and an outline as long as not all of it is uncovered.</summary>
    public bool IsSoft { get; set; }

    /// <summary>Every colour of the picture is multiplied with this one.</summary>
    public SKColor Tint
    {
        get => tint;
        set
        {
            if (tint == value) return;
            tint = value;
            filter?.Dispose();
            filter = value == SKColors.White ? null : SKColorFilter.CreateBlendMode(value, SKBlendMode.Modulate);
        }
    }

    public Motion FillTo(float part, float seconds, Func<float, float>? ease = null) =>
        new(this, Trait.Fill, new(part, 0, 0, 0), seconds, ease: ease);
    public Motion TintTo(SKColor colour, float seconds = 0.5f) =>
        new(this, Trait.Tint, new(colour.Red, colour.Green, colour.Blue, colour.Alpha), seconds);

    protected override bool Shows(Vector2 local, float margin) => Picture.CoversAround(local, Width, margin);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (Fill <= 0) return;
        if (Fill >= 1)
        {
            Draw(painter, world, opacity, filter);
            return;
        }
        if (IsSoft)                                  // a little more of it, in the colour of its outline, looks out below
        {
            var outline = outlines.GetOrAdd(Picture.Line, static line => SKColorFilter.CreateBlendMode(line, SKBlendMode.SrcIn));
            DrawUncovered(painter, world, opacity, Picture.LineWidth * Width / Picture.Size.X, outline);
        }
        DrawUncovered(painter, world, opacity, 0, filter);
    }

    void Draw(Painter painter, in Matrix3x2 world, float opacity, SKColorFilter? filter)
    {
        const int calmed = 10;
        var pose = world with { M31 = 0, M32 = 0 };
        calm = (pose, pose == calm.Pose ? calm.Frames + 1 : 0);
        if (painter.Draw(Picture, world, Width, opacity, filter, calm.Frames > calmed)) seen = (Picture, Width);
        else if (seen is var (picture, width)) painter.Draw(picture, world, width, opacity, filter);
    }

    /// <param name="further">By how much more it is uncovered.</param>
    void DrawUncovered(Painter painter, in Matrix3x2 world, float opacity, float further, SKColorFilter? filter)
    {
        painter.Canvas.Save();
        painter.Enter(world);
        Uncover(painter.Canvas, world, further);
        Draw(painter, world, opacity, filter);
        painter.Canvas.Restore();
    }

    void Uncover(SKCanvas canvas, in Matrix3x2 world, float further)
    {
        // Turned so that it is uncovered from below.
        var turn = FillFrom switch { FillFrom.Left => 90, FillFrom.Right => -90, FillFrom.Top => 180, FillFrom.Bottom => 0, _ => TurnToGround(world) };
        canvas.RotateDegrees(turn);
        var bounds = SKMatrix.CreateRotationDegrees(-turn).MapRect(FillFrom == FillFrom.Ground ? Picture.DrawnAround(Width)
            : SKRect.Create(-Width / 2, -Height / 2, Width, Height));
        var edge = bounds.Bottom - Fill * bounds.Height - further;
        if (!IsSoft)
        {
            canvas.ClipRect(new(bounds.Left, edge, bounds.Right, bounds.Bottom));
            return;
        }
        const int waves = 4;
        var wave = bounds.Width / waves;
        // None at both ends, where nothing or all of it is there.
        var height = 0.2f * wave * MathF.Min(1, 6 * Fill * (1 - Fill));
        using var outline = new SKPathBuilder();
        outline.MoveTo(bounds.Left, bounds.Bottom);
        outline.LineTo(bounds.Left, edge);
        for (var x = bounds.Left; x < bounds.Right - 1; x += wave)
        {
            outline.QuadTo(x + wave / 4, edge - height, x + wave / 2, edge);
            outline.QuadTo(x + 3 * wave / 4, edge + height, x + wave, edge);
        }
        outline.LineTo(bounds.Right, bounds.Bottom);
        outline.Close();
        using var path = outline.Detach();
        canvas.ClipPath(path, antialias: true);
    }

    static float TurnToGround(in Matrix3x2 world)
    {
        if (!Matrix3x2.Invert(world, out var back)) return 0;
        var down = Vector2.TransformNormal(-Vector2.UnitY, back);
        return float.RadiansToDegrees(MathF.Atan2(-down.X, -down.Y));
    }

    internal override Vector4 Read(Trait trait) => trait switch
    {
        Trait.Fill => new(Fill, 0, 0, 0),
        Trait.Tint => new(tint.Red, tint.Green, tint.Blue, tint.Alpha),
        _ => base.Read(trait),
    };

    internal override void Write(Trait trait, Vector4 value)
    {
        if (trait == Trait.Fill) Fill = value.X;
        else if (trait == Trait.Tint) Tint = Colour(value);
        else base.Write(trait, value);
    }

    // Some eases go too far and come back.
    static SKColor Colour(Vector4 value)
    {
        value = Vector4.Clamp(value, Vector4.Zero, new(255));
        return new((byte)value.X, (byte)value.Y, (byte)value.Z, (byte)value.W);
    }
}
