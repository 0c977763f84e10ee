namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Winds round the skewer. What is put on its top tips, thinks it over, and whizzes down, faster and faster.</summary>
sealed class Slide : Thing
{
    const float Wide = 300, Radius = 108, Turns = 3, Seconds = 1.8f;
    readonly float high;
    Image? rider;
    float way;                                       // from 0, at the top, to 1

    public Slide(Thing panel, float x, float y) : base(panel, x, y, order: 3)
    {
        high = new Image(this, Pictures.SlideBack, width: Wide, order: -10) { IsFixed = true }.Height;
        _ = new Image(this, Pictures.SlideFront, width: Wide) { IsFixed = true, LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, high / 2);
    /// <summary>Where the rider is.</summary>
    public Vector2? Rider => rider?.Place;

    public async Task Ride(Image fruit)
    {
        fruit.PutOn(this);
        await fruit.JumpTo(new(-Radius, high / 2 - 40), 60, 0.25f);
        fruit.IsOnTop = false;
        Alongside(fruit.Wobble(16, 0.5f));
        await After(0.5f);
        Scene.Speaker.Play(Effects.Whee);
        (way, rider) = (0, fruit);
        await Until(() => way >= 1);
        rider = null;
    }

    protected override void Advance(float seconds)
    {
        if (rider is null) return;
        way = MathF.Min(1, way + seconds * (0.25f + 1.9f * way) / Seconds * 1.6f);
        var (depth, x) = MathF.SinCos(way * Turns * MathF.Tau);
        rider.Position = new(-Radius * x, high / 2 - 40 - way * (high - 60));
        rider.Turn = -way * 1080;
        rider.Order = depth >= 0 ? 5 : -5;
    }
}
