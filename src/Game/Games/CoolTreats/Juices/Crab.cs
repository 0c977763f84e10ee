namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Walks sideways all over the beach, as crabs do, with something over its head, and comes by again and again. While a finger is down it stands still.</summary>
sealed class Crab : Thing
{
    const float Wide = 175, Speed = 110, Apart = 208, Middle = -130, Reach = 150;
    readonly float round;                            // until it comes again
    float way;

    public Crab(Panel beach, int number, int troop) : base(beach)
    {
        _ = new Image(this, Pictures.Crab, width: Wide, order: 2) { LetsPressesThrough = true };
        (way, round) = (number * Apart, troop * Apart);
    }

    protected override void Advance(float seconds)
    {
        if (!Scene.Loop.Pointer.IsDown) way = (way + Speed * seconds) % round;
        var step = way / 26;
        Position = new(round / 2 - way, Middle + Reach * MathF.Sin(way / 230) + 14 * MathF.Abs(MathF.Sin(step)));
        Turn = 5 * MathF.Sin(step);
    }
}
