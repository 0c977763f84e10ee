namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>An ice skate so large that somebody sits in it. It races round the ham, behind it and before it, as a finger drives it.</summary>
sealed class Skate : Thing
{
    const float Wide = 190, Rider = 0.34f, Fast = 11;
    static readonly Vector2 middle = new(-5, -95), reach = new(305, 42);
    static readonly Spray ice = new(Pictures.SnowPuff) { Width = (40, 14), Life = (0.3f, 0.7f), Speed = (40, 160), Gravity = 200, Area = new(50, 4), Rate = 34 };
    readonly Image boot;
    readonly Particles trail;
    float angle;

    public Skate(Food ham, Character rider) : base(ham, order: 20)
    {
        boot = new(this, Pictures.Skate, 0, 0, Wide, order: 2);
        trail = new(this, ice, 0, -0.4f * Wide, order: 3);
        Alongside(rider.GetOn(this, new(-0.1f * Wide, 0.72f * Wide), Rider, order: 1));
        Position = middle + new Vector2(reach.X, 0);
    }

    /// <summary>How many times it is to have gone round.</summary>
    public float Laps { get; set; }
    public bool IsThere => angle >= 2 * MathF.PI * Laps;

    protected override void Advance(float seconds)
    {
        trail.Flows = !IsThere;
        angle = MathF.Min(2 * MathF.PI * Laps, angle + Fast * seconds);
        var (sin, cos) = MathF.SinCos(angle);
        Order = sin > 0 ? -1 : 20;                   // first behind it, where nobody sees what it is up to
        Position = middle + reach * new Vector2(cos, sin);
        boot.Scale = new(sin > 0 ? -1 : 1, 1);
        Turn = IsThere ? 0 : 8 * cos;
    }
}
