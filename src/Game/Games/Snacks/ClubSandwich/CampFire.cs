namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A fire in the snow, with a ski pole above it: on that, bread turns into toast.</summary>
sealed class CampFire : Machine
{
    const float High = 190;                          // of what lies over it
    readonly Image[] flames;
    readonly Image snow;

    public CampFire(Panel panel, float x, float y) : base(panel, x, y, Loops.Sizzle)
    {
        CountsFrom = 5;
        _ = new Shadow(this) { Foot = (0, -85, 520) };
        flames = [.. new[] { (0f, 250f), (-85, 170), (85, 170) }.Select((flame, i) =>
            new Image(this, Interface.Flame, flame.Item1, -40, flame.Item2, order: -i) { IsVisible = false, LetsPressesThrough = true })];
        Switch = new Image(this, Pictures.FireLogs, 0, -45, 430, order: 2);
        _ = new Image(this, Pictures.Spit, 0, 55, 590, order: 1) { LetsPressesThrough = true };
        snow = new(this, Pictures.Snow, 0, High + 150, 390, order: 5) { IsVisible = false, LetsPressesThrough = true, Scale = new(1, 0.75f) };
        Opening = new(0, High);
    }

    protected override float BarHeight => 500;
    public override Vector2 Extent => new(260, 200);
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < 260 + margin && local.Y > -100 - margin && local.Y < (snow.IsVisible ? 520 : 300) + margin;

    /// <summary>
    /// It hangs there until it is golden. But the fire is warm, and the mountain behind it lets go of its snow: it lies on the toast like cream, and off it slides.
    /// </summary>
    public async Task Roast(Food slice)
    {
        slice.PutOn(this);
        slice.Order = 3;
        await slice.JumpTo(new(0, High), 160, 0.4f);
        await TurnOn();
        await Work(slice);
        (snow.IsVisible, snow.FillFrom) = (true, FillFrom.Bottom);
        await snow.DropIn();
        Play(Effects.FlourPuff);
        await TurnOff();
    }

    /// <summary>The child digs it out.</summary>
    public async Task DugOut()
    {
        await this.RubbedOn(this, 900, part => snow.Fill = 1 - part, Heard(Effects.Shuffle)).Saying(Voices.OpenIt).ShownAtOnce();
        snow.IsVisible = false;
        foreach (var flame in flames) flame.IsVisible = false;
    }

    protected override Task Show(bool isOn)
    {
        Play(isOn ? Effects.WhooshOut : Effects.Sigh);
        foreach (var flame in flames) flame.IsVisible = isOn || snow.IsVisible;          // it doesn't go out before the snow is off
        return Task.CompletedTask;
    }

    protected override void Advance(float seconds)
    {
        foreach (var (i, flame) in flames.Index())
        {
            var high = 1 + 0.14f * MathF.Sin(9 * Scene.Clock.Now + 2 * i);
            (flame.Scale, flame.Position) = (new(2 - high, high), flame.Position with { Y = -40 + flame.Height / 2 * high });
        }
    }
}
