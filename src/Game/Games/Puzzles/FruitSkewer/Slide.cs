namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Winds round the skewer. What is put on its top tips, thinks it over, and whizzes down, faster and faster.</summary>
sealed class Slide : Thing
{
    const float Wide = 260, Radius = 94, Turns = 3, Top = 35, Bottom = 17;
    readonly float high;
    Image? latest;                                   // on its way down

    public Slide(Thing panel, float x, float y) : base(panel, x, y, order: -1)
    {
        IsFixed = true;
        high = new Image(this, Pictures.SlideBack, width: Wide, order: -10) { IsFixed = true }.Height;
        _ = new Image(this, Pictures.SlideFront, width: Wide) { IsFixed = true, LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, high / 2);
    /// <summary>Between its windings, too.</summary>
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));
    /// <summary>Where the latest rider is.</summary>
    public Vector2? Latest => latest?.Place;

    public async Task Ride(Image fruit)
    {
        fruit.PutOn(this);
        fruit.Order = 5;
        await fruit.JumpTo(new(-Radius, high / 2 - Top), 60, 0.25f);
        fruit.IsOnTop = false;
        fruit.Wobble(16, 0.4f);
        await After(0.4f);
        if (fruit.Parent != this) return;            // taken back before it set out
        Play(Effects.Whee, speed: 0.9f + 0.3f * Scene.Loop.Random.NextSingle());
        latest = fruit;
        await fruit.ApproachTo(new(-Radius, Bottom - high / 2), Wind, 1.2f).Yields();
        if (latest == fruit) latest = null;

        Vector2 Wind(float part)
        {
            var way = part * part;
            var (depth, side) = MathF.SinCos(way * Turns * MathF.Tau);
            (fruit.Turn, fruit.Order) = (-way * 1080, depth >= 0 ? 5 : -5);
            return new(Radius * (1 - side), (1 - way) * (high - Top - Bottom));
        }
    }
}
