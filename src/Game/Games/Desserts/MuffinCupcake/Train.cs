namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An engine and six wagons on the rails.</summary>
sealed class Train : Thing
{
    /// <summary>So much larger it is where its muffins are looked at.</summary>
    public const float Near = 1.26f;
    /// <summary>And so much where each gets what it carries: there is room for three, and the others wait.</summary>
    public const float Close = 1.75f;
    const int Three = 3;
    const float Rails = -303;
    readonly Engine engine;

    public Train(Game game) : base(game, 0, Rails, order: 3)
    {
        (IsVisible, Wagons) = (false, [.. Enumerable.Range(0, 6).Select(i => new Wagon(this, 300 - i * Wagon.Wide))]);
        engine = new(this, 510, -1);
    }

    public List<Wagon> Wagons { get; }
    public override Vector2 Extent => new(690, 130);

    public void Whistle() => engine.Whistle();

    public void Mount(Character rider) => engine.Mount(rider, new(-60, 76), 0.42f);

    /// <summary>From its engine to its last wagon everything hops.</summary>
    public void Rattle()
    {
        Whistle();
        foreach (var (place, wagon) in Wagons.Index()) wagon.Hop(40, 0.3f + 0.08f * place);
    }

    /// <summary>Batter is heavy: with each wagon that is full the engine rears a little more, and at the last it whinnies.</summary>
    public void Strain(Wagon loaded)
    {
        var full = Wagons.Count(static wagon => wagon.Cup.IsFull);
        Play(Effects.Squeak, speed: 0.6f);
        loaded.Squash();
        engine.Rear(7 * full);
        if (full == Wagons.Count) engine.Whistle();
    }

    /// <summary>How far it has to roll until this wagon stands among the three in the middle.</summary>
    public float Showing(Wagon wagon) => -Scale.X * Wagons[Wagons.IndexOf(wagon) / Three * Three + 1].Position.X;

    /// <summary>Down it comes.</summary>
    public void Settle() => engine.Rear(0);

    // It can't leave its rails, wherever the finger goes, and drives into the tunnel, not over it.
    protected override void Advance(float seconds) => (Position, IsOnTop) = (Position with { Y = Parent!.ToLocal(new(0, Rails)).Y }, false);
}
