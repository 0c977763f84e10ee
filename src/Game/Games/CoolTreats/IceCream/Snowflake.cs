namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Falls beside the tower with something good on it, melts, and falls again. Without that it isn't seen.</summary>
sealed class Snowflake : Thing
{
    const float Speed = 130, Top = 1130, Bottom = -100, Wide = 275, Melting = 90, Apart = 384;       // so that those in a column don't meet
    static readonly float[] columns = [-320, 320, -472, 472];
    readonly float x;
    float way, filled;

    public Snowflake(Panel sky, int number) : base(sky, order: Layers.Controls - 1)
    {
        _ = new Image(this, Pictures.SnowPuff, width: Wide) { LetsPressesThrough = true };
        (x, way) = (columns[number % columns.Length], number * Apart % (Top - Bottom));
    }

    protected override void Advance(float seconds)
    {
        way = (way + Speed * seconds) % (Top - Bottom);
        Position = new(x + 18 * MathF.Sin(way / 70), Top - way);
        Turn = 8 * MathF.Sin(way / 90);
        filled = float.Lerp(filled, Children.Any(static part => part is Trinket { IsVisible: true }) ? 1 : 0, Ease.Follow(12 * seconds));
        Opacity = filled * MathF.Min(1, (Top - Bottom - way) / Melting);
    }
}
