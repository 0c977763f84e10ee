namespace Pipkin.Games.Desserts.Donut;

/// <summary>Whatever pushes it under, it comes up again, and bobs for a while.</summary>
sealed class Diver(Thing board, float x, float y, float width) : Food(board, Sweets.DonutRingRaw, x, y, width, order: 2)
{
    Spring height;
    float? lane;                                     // where it floats, once it is in

    public void Float(Vector2 place, float speed) => (lane, height) = (place.X, new(Position.Y) { Aim = place.Y, Speed = -speed });
    public void Duck() => height.Speed -= 900;
    /// <summary>A wave lifts it.</summary>
    public void Bob(float speed) => height.Speed += speed;
    public void GetOut() => (lane, Turn) = (null, 0);

    // It can be held by its hole, too.
    protected override bool Shows(Vector2 local, float margin) => local.Length() < Width / 2 + margin;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (lane is not { } x) return;
        if (Home is not null)                        // in the child's hand, or on its way back
        {
            (height.Value, height.Speed) = (Position.Y, 0);
            return;
        }
        height.Pull(70, 3, seconds);
        (Position, Turn) = (new(x, height.Value), 6 * MathF.Sin(2.2f * Scene.Clock.Now + x));
    }
}
