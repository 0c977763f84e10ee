namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>A cloud with a zip. It snows as long as that is open.</summary>
sealed class SnowCloud : Thing
{
    const float Wide = 780, End = 262, Seam = -120;
    static readonly Spray snowfall = new(Appliances.IceFlower, Interface.SteamPuff)
    {
        Width = (50, 90), Life = (0.9f, 1.1f), Speed = (280, 380), Direction = -90, Spread = 20, Gravity = 200, Spin = 90, Area = new(190, 8), Rate = 70,
    };
    static readonly Vector2[] closing = [.. Enumerable.Range(0, 9).Select(static i => new Vector2(End * (1 - i / 4f), Seam))];
    readonly Thing gap;
    readonly Image pull;
    readonly Particles snow;

    public SnowCloud(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Pictures.ZipCloud, width: Wide);
        gap = new(this, -End, Seam, order: 1) { Scale = Vector2.Zero };
        _ = new Image(gap, Pictures.ZipGap, End, -Seam, Wide);
        pull = new(this, Pictures.ZipPull, 0, Seam - 46, 110, order: 3);
        snow = new(this, snowfall, 0, Seam - 30, order: 2);
    }

    public override Vector2 Extent => new(0.48f * Wide, 0.27f * Wide);
    /// <summary>It has been opened, whether or not it still is.</summary>
    public bool HasSnowed { get; private set; }
    public bool Snows => snow.Flows;

    /// <summary>The child opens it, or comes with the dish at once. A touch is as good as a pull at the zip.</summary>
    public async Task Takes(Thing dish)
    {
        var touched = await Zipped(Voices.OpenIt, [.. closing.Reverse()], static part => part, dish.DroppedOn(this).TakesBack());
        if (touched == this) await dish.DroppedOn(this).Saying(Voices.PutItIn);
    }

    public Task Closed() => Zipped(Voices.CloseIt, closing, static part => 1 - part);

    async Task<Thing> Zipped(Sound words, Vector2[] way, Func<float, float> open, params Invitation<Thing>[] others)
    {
        var touched = await Any([this.Traced(this, way, filling: part => gap.Scale = new(open(part))), Pressed().TakesBack(), .. others]).Saying(words);
        Play(Effects.Thwip);
        await gap.ScaleTo(open(1), 0.25f);
        return touched;
    }

    protected override void Advance(float seconds)
    {
        pull.Position = new(float.Lerp(-End, End, gap.Scale.X), pull.Position.Y);
        snow.Flows = gap.Scale.X > 0.2f;
        HasSnowed |= snow.Flows;
        Turn = 1.5f * MathF.Sin(2 * Scene.Clock.Now);
    }
}
