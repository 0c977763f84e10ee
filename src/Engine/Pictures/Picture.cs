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
    public override string ToString() => Name;
}
