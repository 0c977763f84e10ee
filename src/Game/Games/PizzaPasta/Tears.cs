namespace Pipkin.Games.PizzaPasta;

/// <summary>Two fountains out of somebody's eyes. They rise behind the head, so that the face stays free.</summary>
sealed class Tears : Thing
{
    internal static readonly Spray Drops = new(Interface.WaterDrop)
    {
        Width = (58, 40), Life = (0.8f, 0.95f), Speed = (540, 620), Spread = 12, Gravity = 1200, Spin = 60, Rate = 6,
    };
    readonly Particles left, right;

    public Tears(Character face) : base(face, order: -1)
    {
        left = new(this, Drops with { Direction = 117 }, -72, 16);
        right = new(this, Drops with { Direction = 63 }, 72, 16);
    }

    public Task Flow(float seconds) => Task.WhenAll(left.Flow(seconds), right.Flow(seconds));
}
