using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Something drawn once and shown often: a drawing of the project, or a piece of lettering.</summary>
public abstract class Picture
{
    public abstract string Name { get; }
    /// <summary>Size in the picture's own units; the scene decides how wide it is shown.</summary>
    public abstract Vector2 Size { get; }
    /// <summary>Draws into a canvas whose units are the picture's own, from its upper left corner. Called from any thread.</summary>
    public abstract void Draw(SKCanvas canvas);
    /// <summary>Whether something is drawn at this place, or within this margin of it. All in the picture's own units, from its upper left corner.</summary>
    public abstract bool Covers(Vector2 point, float margin = 0);
    /// <summary>The same for a picture this many units wide, at a place seen from its middle, y up.</summary>
    internal bool CoversAround(Vector2 place, float width, float margin = 0)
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

    public override string ToString() => Name;
}
