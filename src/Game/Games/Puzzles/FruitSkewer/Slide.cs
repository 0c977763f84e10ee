namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Winds round the skewer. What is put on its top tips, thinks it over, and whizzes down, faster and faster.</summary>
sealed class Slide : Thing
{
    const float Wide = 260, Radius = 94, Turns = 3, Top = 35, Bottom = 17;
    readonly float high;
    readonly List<Rider> riders = [];

    public Slide(Thing panel, float x, float y) : base(panel, x, y, order: 3)
    {
        high = new Image(this, Pictures.SlideBack, width: Wide, order: -10) { IsFixed = true }.Height;
        _ = new Image(this, Pictures.SlideFront, width: Wide) { IsFixed = true, LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, high / 2);
    /// <summary>Where the latest rider is.</summary>
    public Vector2? Latest => riders.Count > 0 ? riders[^1].Fruit.Place : null;

    public async Task Ride(Image fruit)
    {
        fruit.PutOn(this);
        fruit.Order = 5;
        await fruit.JumpTo(new(-Radius, high / 2 - Top), 60, 0.25f);
        fruit.IsOnTop = false;
        Alongside(fruit.Wobble(16, 0.4f));
        await After(0.4f);
        if (fruit.Parent != this) return;            // taken back before it set out
        Scene.Speaker.Play(Effects.Whee, speed: 0.9f + 0.3f * Scene.Loop.Random.NextSingle());
        var rider = new Rider(fruit);
        riders.Add(rider);
        await Until(() => rider.Way >= 1 || fruit.Parent != this);
        riders.Remove(rider);
    }

    protected override void Advance(float seconds)
    {
        foreach (var rider in riders)
        {
            if (rider.Fruit.Parent != this) continue;
            rider.Way = MathF.Min(1, rider.Way + seconds * (0.25f + 1.8f * rider.Way));
            var (depth, x) = MathF.SinCos(rider.Way * Turns * MathF.Tau);
            rider.Fruit.Position = new(-Radius * x, high / 2 - Top - rider.Way * (high - Top - Bottom));
            rider.Fruit.Turn = -rider.Way * 1080;
            rider.Fruit.Order = depth >= 0 ? 5 : -5;
        }
    }

    sealed class Rider(Image fruit)
    {
        public Image Fruit => fruit;
        /// <summary>From 0, at the top, to 1.</summary>
        public float Way { get; set; }
    }
}
