namespace Pipkin.Kit;

/// <summary>From where the child sees a table, its room, and the friends behind it.</summary>
/// <param name="Back">How high the table's back edge is seen: what is higher is wall.</param>
/// <param name="Room">How much larger than usual the room is drawn.</param>
/// <param name="Friend">How large friends are in it.</param>
public sealed record View(float Back, Vector2 Room, float Friend)
{
    public static readonly View Usual = new(Tabletop.Back, Vector2.One, 1);
    /// <summary>From above, on much more of the table. Friends are small behind it, and what lies flat on the dish is seen nearly round.</summary>
    public static readonly View Down = new(290, new(1, 1.9f), 0.56f);
    /// <summary>Not quite from so high: what is as wide as the table has room, and friends are large enough to be looked at.</summary>
    public static readonly View Over = new(165, new(1, 1.6f), 0.75f);
    /// <summary>From so near that there is more of their faces than of the table.</summary>
    public static readonly View Near = new(-230, new(1.5f), 1.68f);

    /// <summary>Nearly as near, with room for all controls: faces look over the table's edge, and what stands on it is before them.</summary>
    public static readonly View Closer = new(-170, new(1.3f), 1.35f);

    /// <summary>A step nearer than usual: the same table, and larger friends behind it.</summary>
    public static readonly View Nearer = new(-95, new(1.12f), 1.25f);

    /// <summary>How much taller than usual whatever lies flat is seen.</summary>
    public float Steep => Room.Y / Room.X;

    /// <summary>Where somebody stands who belongs there: who is small and high up on the screen would be behind the way home.</summary>
    internal float Beside(float x) => Back > 0 ? MathF.Max(x, -560) : x;

    /// <summary>This is the room.</summary>
    internal Motion Show(Image backdrop, float seconds = 0)
    {
        backdrop.ScaleTo(Room, seconds, ease: Ease.InOut);
        return backdrop.MoveTo(0, Back - Room.Y * Tabletop.Back, seconds, ease: Ease.InOut);
    }
}
