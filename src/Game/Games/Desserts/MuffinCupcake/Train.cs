namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An engine and six wagons on the rails. It puffs harder the faster it goes.</summary>
sealed class Train : Thing
{
    const float Rails = -330, Puff = 85;
    readonly Image engine;
    readonly Particles steam;
    float before, way;

    public Train(Game game) : base(game, 0, Rails, order: 3)
    {
        (IsVisible, Wagons) = (false, [.. Enumerable.Range(0, 6).Select(i => new Wagon(this, 300 - i * Wagon.Wide))]);
        engine = new(this, Pictures.Engine, 510, -1, 262, order: 2);
        steam = new(engine, Sprays.Steam, 92, 120, order: 1);
    }

    public IReadOnlyList<Wagon> Wagons { get; }
    public override Vector2 Extent => new(690, 130);

    public void Whistle()
    {
        Scene.Speaker.Play(Effects.Whistle);
        steam.Burst(8);
        engine.Squash();
    }

    // It can't leave its rails, wherever the finger goes.
    protected override void Advance(float seconds)
    {
        Position = Position with { Y = Parent!.ToLocal(new(0, Rails)).Y };
        way += MathF.Abs(Position.X - before);
        before = Position.X;
        if (way < Puff) return;
        way = 0;
        steam.Burst(2);
        Scene.Speaker.Play(Effects.KnockOnce, speed: 0.6f);
    }
}
