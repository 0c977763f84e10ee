namespace Pipkin;

/// <summary>Drifts across the sky, and rains a little when it is touched.</summary>
sealed class Cloud : Toy
{
    const float Speed = 14, Edge = 1150;
    static readonly Spray drops = new(Interface.WaterDrop)
    {
        Width = (18, 24), Life = (0.5f, 0.8f), Speed = (80, 160), Direction = -90, Spread = 10, Gravity = 1100, Spin = 0,
        Area = new(90, 8), Rate = 40,
    };
    readonly float size;
    readonly Image picture;
    readonly Particles rain;

    public Cloud(Thing garden, float x, float y, float size) : base(garden, x, y)
    {
        this.size = size;
        rain = new(this, drops, y: -30 * size);
        picture = new(this, Art.Garden.Cloud, width: 305 * size);
    }

    public override async Task Answer()
    {
        _ = picture.Squash(0.15f, 0.7f);
        Play(Effects.Sprinkle);
        await rain.Flow(0.9f);
    }

    protected override void Advance(float seconds)
    {
        Position += new Vector2(Speed * size * seconds, 0);
        if (Position.X > Edge) Position -= new Vector2(2 * Edge, 0);
    }
}
