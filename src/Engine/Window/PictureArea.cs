namespace Pipkin.Engine;

/// <summary>The largest 16:9 part of the window, in its middle, where 1920 x 1080 design units are shown.</summary>
readonly record struct PictureArea(Vector2 Window)
{
    static readonly Vector2 design = new(1920, 1080);
    /// <summary>Less than this nobody can play with.</summary>
    public static readonly Vector2 Smallest = new(640, 360);
    public static readonly Vector2 Usual = new(1280, 720);

    /// <summary>How large a new window is, where the screen has this much room and shows everything this many times as large.</summary>
    public static Vector2 First(Vector2 room, float scale) =>
        Vector2.Max(Smallest, Usual * MathF.Min(scale, MathF.Min(room.X / Usual.X, room.Y / Usual.Y)));

    public Vector2 Centre => Window / 2;
    public float Scale => Math.Min(Window.X / design.X, Window.Y / design.Y);
    public Vector2 Size => design * Scale;
    public Vector2 ToDesign(Vector2 pixel) => (pixel - Centre) / Scale * new Vector2(1, -1);
}
