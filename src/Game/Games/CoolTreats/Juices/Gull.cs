namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Flies by with something in its feet, again and again. While a finger is down it hovers.</summary>
sealed class Gull : Thing
{
    public const float Wide = 205;
    const float Speed = 120, Apart = 208, High = 410, Reach = 640;
    readonly Image bird;
    readonly float round;                            // until it comes again
    float way;

    public Gull(Panel sky, int number, int flock) : base(sky, order: Layers.Controls - 1)
    {
        bird = new(this, Pictures.Gull, width: Wide, order: 1) { LetsPressesThrough = true };
        (way, round) = (number * Apart, flock * Apart);
    }

    // Down from above, past the friends, and up again.
    protected override void Advance(float seconds)
    {
        if (!Scene.Loop.Pointer.IsDown) way = (way + Speed * seconds) % round;
        var x = round / 2 - way;
        Position = new(x, High + 300 * MathF.Pow(x / Reach, 6) + 12 * MathF.Sin(way / 40));
        bird.IsVisible = Children.Count > 1;         // it may have flown off with its load
        bird.Scale = new(1, 1 + 0.25f * MathF.Sin(12 * Scene.Clock.Now + way));
    }
}
