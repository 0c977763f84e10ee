using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>From where a picture is uncovered.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Around }

/// <summary>A picture in the scene.</summary>
public class Image(Thing parent, Picture picture, float x = 0, float y = 0, float? width = null, int order = 0) : Thing(parent, x, y, order)
{
    SKColorFilter? filter;
    SKColor tint = SKColors.White;
    (Picture Picture, float Width)? seen;            // stays until there are pixels of the next look

    public Picture Picture { get; set; } = picture;
    /// <summary>What is on the screen: for some frames still the look before, if a new one has to be drawn first.</summary>
    public Picture? Seen => seen?.Picture;
    public float Width { get; set; } = width ?? picture.Size.X;
    public float Height => Width * Picture.Size.Y / Picture.Size.X;
    public override string Name => Picture.Name;
    internal override IEnumerable<(Picture, float)> Looks => [(Picture, Width)];
    public override Vector2 Extent => new(Width / 2, Height / 2);

    // Pictures have air around them.
    public override (Vector2 Low, Vector2 High)? Hull
    {
        get
        {
            var (frame, unit) = (Picture.Frame, Width / Picture.Size.X);
            return (new Vector2(frame.Left - Picture.Size.X / 2, Picture.Size.Y / 2 - frame.Bottom) * unit, new Vector2(frame.Right - Picture.Size.X / 2, Picture.Size.Y / 2 - frame.Top) * unit);
        }
    }

    /// <summary>How much of it is uncovered, from 0 to 1.</summary>
    public float Fill { get; set; } = 1;
    public FillFrom FillFrom { get; set; }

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

    public Motion FillTo(float part, float seconds = 0.5f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Fill, new(part, 0, 0, 0), seconds, delay, ease);
    public Motion TintTo(SKColor colour, float seconds = 0.5f, float delay = 0, Func<float, float>? ease = null) =>
        new(this, Trait.Tint, new(colour.Red, colour.Green, colour.Blue, colour.Alpha), seconds, delay, ease);

    protected override bool Shows(Vector2 local, float margin) => Picture.CoversAround(local, Width, margin);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (Fill <= 0) return;
        if (Fill < 1) Uncover(painter, world);
        if (painter.Draw(Picture, world, Width, opacity, filter)) seen = (Picture, Width);
        else if (seen is var (picture, width)) painter.Draw(picture, world, width, opacity, filter);
        if (Fill < 1) painter.Canvas.Restore();
    }

    void Uncover(Painter painter, in Matrix3x2 world)
    {
        painter.Canvas.Save();
        painter.Enter(world);
        var (w, h) = (Width, Height);
        if (FillFrom == FillFrom.Around)
        {
            using var outline = new SKPathBuilder();
            outline.MoveTo(0, 0);
            outline.ArcTo(SKRect.Create(-w, -h, 2 * w, 2 * h), -90, 359.9f * Fill, false);
            outline.Close();
            using var sector = outline.Detach();
            painter.Canvas.ClipPath(sector, antialias: true);
            return;
        }
        painter.Canvas.ClipRect(FillFrom switch
        {
            FillFrom.Left => SKRect.Create(-w / 2, -h / 2, w * Fill, h),
            FillFrom.Right => SKRect.Create(w / 2 - w * Fill, -h / 2, w * Fill, h),
            FillFrom.Bottom => SKRect.Create(-w / 2, h / 2 - h * Fill, w, h * Fill),
            _ => SKRect.Create(-w / 2, -h / 2, w, h * Fill),
        });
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
