namespace Pipkin.Games.Snacks.Samosa;

/// <summary>In the air nothing has any weight: what lies here floats above its shadow.</summary>
sealed class Hovering : Thing
{
    const float Above = 34, Swell = 11;
    readonly Vector2 place;
    readonly Image shadow;

    public Hovering(Thing table, float x, float y) : base(table, order: 3)
    {
        place = new(x, y + Above);
        shadow = new(table, Interface.Shadow, x, y - 45, 330, order: 2) { Opacity = 0.6f, LetsPressesThrough = true };
        Advance(0);
    }

    protected override void Advance(float seconds)
    {
        var wave = MathF.Sin(2.4f * Scene.Clock.Now + place.Y);
        (Position, Turn) = (place + new Vector2(0, Swell * wave), 2.5f * wave);
        shadow.IsVisible = Children.Any(static thing => thing.IsVisible);
    }
}
