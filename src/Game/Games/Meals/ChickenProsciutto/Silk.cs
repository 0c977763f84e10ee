namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>A slice as thin as silk: it flutters behind the finger and lands without a sound.</summary>
sealed class Silk(Thing parent, Picture picture, float x, float y, float width, int order = 5) : Food(parent, picture, x, y, width, order)
{
    Vector2 last, wind;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (seconds <= 0) return;
        var speed = (Position - last) / seconds;
        last = Position;
        if (speed.Length() > 6000) speed = default;  // it has changed its parent
        wind = Vector2.Lerp(wind, speed, Ease.Follow(7 * seconds));
        var flutter = MathF.Min(1, wind.Length() / 900);
        var now = Scene.Clock.Now;
        Turn = -0.03f * wind.X + 10 * flutter * MathF.Sin(now * 11);
        Scale = new(1 + 0.16f * flutter * MathF.Sin(now * 15), 1 - 0.35f * flutter + 0.14f * flutter * MathF.Cos(now * 13));
    }
}
