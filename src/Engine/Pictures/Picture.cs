using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Something drawn once and shown often: a drawing of the project, or a piece of lettering.</summary>
public abstract class Picture
{
    readonly Lazy<(Vector2 Middle, float Width)> foot;

    protected Picture() => foot = new(FindFoot);

    public abstract string Name { get; }
    /// <summary>Size in the picture's own units; the scene decides how wide it is shown.</summary>
    public abstract Vector2 Size { get; }
    /// <summary>How wide it may be shown in a room as wide and high as this.</summary>
    public float WidthIn(float room) => WidthIn(room, room);
    public float WidthIn(float wide, float high) => MathF.Min(wide, high * Size.X / Size.Y);
    /// <summary>Draws into a canvas whose units are the picture's own, from its upper left corner. Called from any thread.</summary>
    public abstract void Draw(SKCanvas canvas);
    /// <summary>What it looks like from afar: so many points each way, from the upper left.</summary>
    public SKColor[] Sample(int points)
    {
        using var bitmap = new SKBitmap(points, points);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(points / Size.X, points / Size.Y);
        Draw(canvas);
        return bitmap.Pixels;
    }
    /// <summary>Whether something is drawn at this place, or within this margin of it. All in the picture's own units, from its upper left corner.</summary>
    public abstract bool Covers(Vector2 point, float margin = 0);
    /// <summary>The same for a picture this many units wide, at a place seen from its middle, y up.</summary>
    public bool CoversAround(Vector2 place, float width, float margin = 0)
    {
        var unit = Size.X / width;
        return Covers(Size / 2 + new Vector2(place.X, -place.Y) * unit, margin * unit);
    }

    /// <summary>Nothing is drawn outside of this, in the picture's own units.</summary>
    internal virtual SKRect Drawn => SKRect.Create(Size.X, Size.Y);
    /// <summary>The same for a picture this many units wide, from its middle, y down.</summary>
    public SKRect DrawnAround(float width)
    {
        var (unit, drawn) = (width / Size.X, Drawn);
        return SKRect.Create((drawn.Left - Size.X / 2) * unit, (drawn.Top - Size.Y / 2) * unit, drawn.Width * unit, drawn.Height * unit);
    }

    /// <summary>The colour of its outline.</summary>
    internal virtual SKColor Line => Palette.White.Line;
    /// <summary>How wide outlines are, in the picture's own units.</summary>
    internal const float LineWidth = 10;

    /// <summary>What it stands on: the middle of its lowest edge, seen from its own middle, y up, and how wide it is there. All in parts of its width.</summary>
    public (Vector2 Middle, float Width) Foot => foot.Value;

    (Vector2, float) FindFoot()
    {
        const int cells = 48;
        const float thick = 8;                         // what bulges just above it casts its shadow too
        var cell = MathF.Max(Size.X, Size.Y) / cells;
        var (left, right, low) = (Size.X, 0f, 0f);
        for (var y = Size.Y - cell / 2; y > 0 && (low == 0 || y > low - thick * cell); y -= cell)
            for (var x = cell / 2; x < Size.X; x += cell)
                if (Covers(new(x, y))) (left, right, low) = (MathF.Min(left, x - cell / 2), MathF.Max(right, x + cell / 2), MathF.Max(low, y + cell / 2));
        return low == 0 ? (Vector2.Zero, 0) : (new Vector2(left + right - Size.X, Size.Y - 2 * low) / (2 * Size.X), (right - left) / Size.X);
    }

    public override string ToString() => Name;
}
