namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>On a string, and so light that it swings behind the finger and never hangs still. Let go, it floats back to where it hung.</summary>
sealed class Feather(Panel panel, float x, float y) : Item(panel, Pictures.Feather, x, y, 235, order: 6)
{
    const float Drag = 0.04f, Widest = 38;
    readonly Vector2 home = new(x, y);
    float before;

    /// <summary>Who doesn't lead it, but touches something, sends it there.</summary>
    public Vector2? Lure { get; set; }
    public bool IsAway => Vector2.Distance(Position, home) > 60;

    protected override void Advance(float seconds)
    {
        if (Parent != panel) return;
        base.Advance(seconds);
        var pointer = Scene.Loop.Pointer;
        if (pointer.Held != this && (Lure is not null || !pointer.IsDown))
            Position = Vector2.Lerp(Position, Lure ?? home, Ease.Follow((Lure is null ? 10 : 18) * seconds));
        var speed = (Place.X - before) / seconds;
        before = Place.X;
        var goal = Math.Clamp(-Drag * speed, -Widest, Widest) + 7 * MathF.Sin(3 * Scene.Clock.Now);
        Turn = float.Lerp(Turn, goal, Ease.Follow(7 * seconds));
    }
}
