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
    /// <summary>The smallest frame round all that is drawn.</summary>
    internal virtual SKRect Frame => SKRect.Create(Size.X, Size.Y);
    /// <summary>The same for a picture this many units wide, at a place seen from its middle, y up.</summary>
    internal bool CoversAround(Vector2 place, float width, float margin = 0)
    {
        var unit = Size.X / width;
        return Covers(Size / 2 + new Vector2(place.X, -place.Y) * unit, margin * unit);
    }

    public override string ToString() => Name;
}
