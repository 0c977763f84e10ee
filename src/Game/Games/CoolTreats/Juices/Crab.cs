namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Walks round and round beside the glass with something over its head. While a finger is down it stands still.</summary>
sealed class Crab : Thing
{
    const float Wide = 185, Speed = 80, Apart = 208, Left = -755, Back = -50, Deep = 290;
    readonly float round;                            // all the way
    float way;

    public Crab(Panel beach, int number, int troop) : base(beach)
    {
        _ = new Image(this, Pictures.Crab, width: Wide, order: 2);
        (way, round) = (number * Apart, troop * Apart);
    }

    protected override void Advance(float seconds)
    {
        if (!Scene.Loop.Pointer.IsDown) way = (way + Speed * seconds) % round;
        var step = way / 26;
        var wide = round / 2 - Deep;
        Position = new(Left + wide - Along(0, wide) + Along(wide + Deep, wide), Back - Along(wide, Deep) + Along(2 * wide + Deep, Deep) + 14 * MathF.Abs(MathF.Sin(step)));
        Order = Position.Y < Back - Deep / 2 ? 1 : 0;
        Turn = 5 * MathF.Sin(step);

        float Along(float begin, float length) => Math.Clamp(way - begin, 0, length);
    }
}
