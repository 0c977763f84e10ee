namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>An engine that pushes its wagons. It starts heavily, and each push takes it one wagon further. Its middle is the hindmost wagon: there the hand shows how.</summary>
sealed class GoodsTrain : Thing
{
    const float Step = 200, Wide = 195, Bed = 28, Inertia = 6, Near = 25, Recoil = 150;
    readonly Image[] wagons;
    readonly Engine engine;
    float goal;
    float? yard;                                     // where it is shunted

    public GoodsTrain(Panel panel, float x, int count) : base(panel, x, -352, order: 4)
    {
        wagons = [.. Enumerable.Range(0, count).Select(i => new Image(this, Pictures.Wagon, Step * (count - 1 - i), width: Wide, order: 2))];
        engine = new(this, -230, 48);
        (goal, IsFixed, Scale) = (x, true, new(1.2f));
    }

    public override Vector2 Extent => new(Wide / 2, 80);

    /// <summary>Something to stand on one of its wagons, counted from the foremost.</summary>
    public Portion Load(Ingredient kind, Vessel into, int wagon, float width) => Portion.Standing(this, kind, into, wagons[wagon].Position.X, Bed, width);

    /// <summary>In a paper cup on the funnel.</summary>
    public void Mount(Character rider)
    {
        const float size = 0.58f;
        engine.Mount(rider, new(70, 84), size);
        rider.Order = 1;
        foreach (var (part, order) in new[] { (Sweets.CupcakeCaseWhiteBack, 0), (Sweets.CupcakeCaseWhiteFront, 2) })
            _ = new Image(engine, part.Recoloured(Palette.White, Palette.Pink), 70, rider.Position.Y - 128 * size, 440 * size, order) { LetsPressesThrough = true };
    }

    /// <summary>It is as wide as two wagons, and stands in the middle of three.</summary>
    public Task Carry(Vessel bowl)
    {
        bowl.Order = 1;
        return bowl.JumpOnto(this, wagons[^2].Position.X, Bed + bowl.Extent.Y);
    }

    /// <summary>It can hardly wait: from its engine to its foremost wagon everything hops.</summary>
    public Task Rattle()
    {
        engine.Whistle();
        return InARow(Children.OrderBy(static part => part.Position.X).ToArray(), 0.04f, static part => part.Hop(30, 0.35f));
    }

    /// <summary>Brings this wagon here, and tips it.</summary>
    public async Task Bring(int wagon, float x)
    {
        goal = MathF.Max(goal, x - Scale.X * wagons[wagon].Position.X);
        await Until(() => wagons[wagon].Place.X >= x - Near);
        Alongside(Tip(wagons[wagon]));
    }

    static async Task Tip(Image wagon)
    {
        await wagon.TurnTo(-30, 0.12f);
        await wagon.TurnTo(0, 0.4f, ease: Ease.Bounce);
    }

    /// <summary>So much further, or back.</summary>
    public void Roll(float way) => goal += way;

    /// <summary>The child pushes it to and fro, and its wheels drive what is on it.</summary>
    public async Task Shunted(Action<float> drive)
    {
        yard = goal;
        await RubbedOn(this, 2200, filling: drive).Saying(Voices.MixIt).ShownAtOnce();
    }

    // Whoever touches the rails means the train.
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.Y) < Extent.Y;

    protected override void Advance(float seconds)
    {
        if (yard is { } middle && Scene.Loop.Pointer is { Held: var hand, Place: var finger } && hand == this) goal = middle + Math.Clamp(0.4f * finger.X, -Recoil, Recoil);
        Position += new Vector2((goal - Position.X) * Ease.Follow(Inertia * seconds), 0);
    }
}
