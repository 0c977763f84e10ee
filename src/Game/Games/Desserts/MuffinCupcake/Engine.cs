namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Puffs harder the faster it goes.</summary>
sealed class Engine : Image
{
    readonly Particles steam;
    float before, way;

    public Engine(Thing train, float x, float y) : base(train, Pictures.Engine, x, y, 262, order: 2) => steam = new(this, Sprays.Steam, 92, 120, order: 1);

    public void Whistle()
    {
        Scene.Speaker.Play(Effects.Whistle);
        steam.Burst(8);
        this.Squash();
    }

    protected override void Advance(float seconds)
    {
        way += MathF.Abs(Place.X - before);
        before = Place.X;
        if (way < 85) return;
        way = 0;
        steam.Burst(2);
        Scene.Speaker.Play(Effects.KnockOnce, speed: 0.6f);
    }
}
