namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Winds round the skewer. What is put on its top tips, thinks it over, and whizzes down, faster and faster.</summary>
sealed class Slide : Thing
{
    const float Wide = 330, Radius = 110, Turns = 3, Top = 35, Bottom = 17;
    /// <summary>How far down each is by then, from 0 to 1: nobody slides like the other, and each cries "whee" in a voice of its own.</summary>
    static readonly Dictionary<Picture, (Func<float, float> Way, float Voice)> riders = new()
    {
        [Sweets.Strawberry] = (static part => part * part, 1.3f),
        [Sweets.Orange] = (static part => part + 0.3f * MathF.Sin(2 * MathF.Tau * part) * (1 - part), 0.9f),         // too round: it rolls back up, twice
        [Sweets.KiwiHalf] = (static part => part < 0.6f ? 0.45f * Ease.Out(part / 0.6f) : 0.45f + 0.55f * MathF.Pow((part - 0.6f) / 0.4f, 3), 0.6f),       // falls asleep half-way
        [Sweets.Plum] = (static part => MathF.Pow(part, 5), 0.7f),           // dares not, dares not, dares
        [Sweets.Peach] = (static part => (MathF.Floor(6 * part) + Ease.InOut(6 * part % 1)) / 6, 1),      // step by step
        [Sweets.LimeSlice] = (Ease.Out, 1.6f),
        [Sweets.Raspberry] = (static part => part + 0.08f * MathF.Sin(5 * MathF.Tau * part), 1.8f),       // trembles
        [Sweets.LemonSlice] = (static part => 0.5f - 0.5f * MathF.Cos(MathF.PI * part), 1.5f),
    };
    readonly float high;
    Image? latest;                                   // on its way down

    public Slide(Thing panel, float x, float y) : base(panel, x, y, order: -1)
    {
        IsFixed = true;
        _ = new Image(this, Pictures.SlidePole, 105, -75, 160, order: -10) { IsFixed = true, LetsPressesThrough = true };
        high = new Image(this, Pictures.SlideBack, width: Wide, order: -10) { IsFixed = true }.Height;
        _ = new Image(this, Pictures.SlideFront, width: Wide) { IsFixed = true, LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, high / 2);
    /// <summary>Between its windings, too.</summary>
    protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin));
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
        var (along, voice) = riders[fruit.Picture];
        Play(Effects.Whee, speed: voice);
        latest = fruit;
        await fruit.ApproachTo(new(-Radius, Bottom - high / 2), Wind, 1.2f).Yields();
        if (latest == fruit) latest = null;

        Vector2 Wind(float part)
        {
            var way = along(part);
            var (depth, side) = MathF.SinCos(way * Turns * MathF.Tau);
            (fruit.Turn, fruit.Order) = (-way * 1080, depth >= 0 ? 5 : -5);
            return new(Radius * (1 - side), (1 - way) * (high - Top - Bottom));
        }
    }
}
