namespace Pipkin.Kit;

/// <summary>Where the table begins and ends on the screen.</summary>
public static class Tabletop
{
    /// <summary>Its back edge: what is higher is wall.</summary>
    public const float Back = -54;
    /// <summary>The same, from wherever the child sees the table on which this is.</summary>
    public static float BackOf(Thing thing) => thing.Scene is Game game ? game.View.Back : Back;
    /// <summary>Nothing stands lower, or it would hang over the front edge.</summary>
    public const float Front = -460;

    /// <summary>Its front edge, where no shadow falls any more.</summary>
    public const float Edge = -482;

    /// <summary>A circle on it is seen this flat.</summary>
    public const float Flat = 0.32f;

    /// <summary>How high the middle of this is to be, at least, so that it doesn't hang over the front edge.</summary>
    public static float Keep(Image thing, float y, float scale = 1) => MathF.Max(y, Front - scale * thing.Width * thing.Picture.Foot.Middle.Y);
}
