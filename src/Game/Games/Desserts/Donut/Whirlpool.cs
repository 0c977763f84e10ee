namespace Pipkin.Games.Desserts.Donut;

/// <summary>Crabs ride round and round on it, each on a swimming ring of its own.</summary>
sealed class Whirlpool : Thing
{
    const float Pace = 1.1f;
    static readonly Vector2 round = new(300, 52);
    readonly Thing[] riders;

    public Whirlpool(Thing sea, float x, float y) : base(sea, x, y)
    {
        riders = [.. Enumerable.Range(0, 4).Select(_ => new Thing(this))];
        foreach (var rider in riders) _ = new SwimRing(new Onlooker(rider, Pictures.Crab, 0, 35, 128, Effects.Castanet), low: -0.3f);
    }

    protected override void Advance(float seconds)
    {
        foreach (var (number, rider) in riders.Index())
        {
            var (sin, cos) = MathF.SinCos(Pace * Scene.Clock.Now + number * MathF.Tau / riders.Length);
            (rider.Position, rider.Scale, rider.Turn) = (round * new Vector2(cos, -sin), new(1 + 0.15f * sin), 9 * cos);
            rider.Order = (int)(10 * sin);           // whoever is nearer hides those behind
        }
    }
}
