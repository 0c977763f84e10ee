namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Holds on to what is lifted off the honey: it stretches, thins, and lets go.</summary>
sealed class HoneyThread : Image
{
    const float Longest = 330;
    readonly Thing dish;
    Thing? topping;
    Vector2 root;

    public HoneyThread(Thing dish) : base(dish, Pictures.Thread, width: 60, order: Layers.Surface) => (this.dish, LetsPressesThrough, IsVisible) = (dish, true, false);

    protected override void Advance(float seconds)
    {
        if (topping is null && Scene.Loop.Pointer.Held is Bit { Parent: var on } held && on == dish) (topping, root) = (held, held.Rest);
        if (topping is null) return;
        if (!topping.IsOnTop || !Reaches(root, dish.ToLocal(topping.Place))) LetGo();
    }

    /// <summary>Spans from one place of the dish to another, if that isn't too far.</summary>
    internal bool Reaches(Vector2 from, Vector2 to)
    {
        var way = to - from;
        (IsVisible, Position, Turn) = (way.Length() > 12, from + way / 2, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        Scale = new(way.Length() / Width, MathF.Max(0.4f, 1.2f - way.Length() / Longest));
        return way.Length() < Longest;
    }

    internal void LetGo()
    {
        if (IsVisible) Play(Effects.Twang, speed: 1.2f);
        (topping, IsVisible) = (null, false);
    }
}
