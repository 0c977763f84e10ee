namespace Pipkin;

/// <summary>A screen over another one, which stands still and dimmed beneath it.</summary>
public abstract class Popup : Screen
{
    protected Popup() => Shade = new Shade(this);

    /// <summary>All that is seen of the scene beneath.</summary>
    protected Thing Shade { get; }
}
