namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>They fly round and round, until somebody comes along to settle on.</summary>
sealed class Swarm : Thing
{
    const float Speed = 2.6f, Wide = 215, High = 120;
    readonly Thing[] flying;
    bool hasSettled;

    public Swarm(Panel panel, Vector2 middle, int count, Func<Thing, Thing> one) : base(panel, middle.X, middle.Y) =>
        flying = [.. Enumerable.Range(0, count).Select(_ => one(this))];

    public override Vector2 Extent { get; } = new(Wide + 60, High + 60);
    protected override bool Shows(Vector2 local, float margin) => (local / Extent).Length() < 1;

    /// <summary>Every other one on the first, and all the rest on the other.</summary>
    public async Task Settle(Thing on, Thing other)
    {
        hasSettled = true;
        Play(Effects.Whee);
        await Task.WhenAll(flying.Select((one, i) => one.MoveToPlace((i % 2 == 0 ? on : other).Place, 0.35f, ease: Ease.In).AndGone()));
    }

    protected override void Advance(float seconds)
    {
        if (hasSettled) return;
        foreach (var (i, one) in flying.Index())
        {
            var (sin, cos) = MathF.SinCos(Speed * Scene.Clock.Now + i * MathF.Tau / flying.Length);
            (one.Position, one.Order, one.Turn) = (new(Wide * cos, High * sin), sin < 0 ? 2 : 0, 14 * cos);
            one.Scale = new(1 - 0.18f * sin);
        }
    }
}
