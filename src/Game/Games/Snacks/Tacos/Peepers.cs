namespace Pipkin.Games.Snacks.Tacos;

/// <summary>
/// Three pairs of eyes behind the far rim of the pan. Whatever goes in makes them duck, and up they come again. They follow the spoon round and round: the greedy pair
/// is ahead of it, the shy one half shut, and the slow one half a turn behind.
/// </summary>
sealed class Peepers : Thing
{
    const float Wide = 128, Apart = 130, Hidden = -115, Glance = 11;
    static readonly (float Ahead, float Rim)[] tempers = [(-2.6f, 128), (0, 146), (0.9f, 128)];      // slow, shy, greedy
    readonly Vessel pan;
    readonly Thing[] pairs;
    readonly Image[] pupils;
    bool areUp;

    public Peepers(Vessel pan) : base(pan, pan.Middle.X, pan.Middle.Y, order: -2)
    {
        this.pan = pan;
        LetsPressesThrough = true;
        pairs = [.. tempers.Select((temper, i) => new Thing(this, Apart * (i - 1), temper.Rim + Hidden))];
        foreach (var pair in pairs) _ = new Image(pair, Pictures.Eyes, width: Wide);
        pupils = [.. pairs.Select(static pair => new Image(pair, Pictures.Pupils, width: Wide))];
        _ = new Image(new Crop(pairs[1], 0, 18, Wide, 36), Pictures.Lids, 0, -18, Wide);
    }

    /// <summary>What they would like to have.</summary>
    public Thing? Prey { get; set; }

    public async Task LookOut()
    {
        if (areUp)
        {
            Play(Effects.ButterPlop);
            Rise(Hidden, 0.12f);
            await After(0.6f);
        }
        areUp = true;
        Play(Effects.Pop);
        Rise(-2, 0.25f);
    }

    /// <summary>The greedy pair can't wait for this: it jumps behind it, and looks over it until it is gone.</summary>
    public async Task Crave(Thing food)
    {
        await After(0.9f);                           // all of them have come up again
        if (food.IsOnTop || !food.IsVisible) return;
        Play(Effects.Boing);
        await pairs[^1].JumpTo(ToLocal(food.Place + new Vector2(0, food.Extent.Y - 35)), 200, 0.5f).Yields();      // who is startled ducks at once
        Play(Effects.Chew);
        food.Wobble(5, 0.6f);
    }

    void Rise(float height, float seconds)
    {
        for (var i = 0; i < pairs.Length; i++) pairs[i].MoveTo(Apart * (i - 1), tempers[i].Rim + height, seconds);
    }

    protected override void Advance(float seconds)
    {
        var way = Prey is { IsVisible: true } ? pan.ToLocal(Prey.Place) - pan.Middle : new(0, -1);
        var turn = MathF.Atan2(way.Y, way.X);
        for (var i = 0; i < pupils.Length; i++)
        {
            var angle = Prey is null ? turn : turn + tempers[i].Ahead;
            pupils[i].Position = Vector2.Lerp(pupils[i].Position, Glance * new Vector2(MathF.Cos(angle), MathF.Sin(angle)), 1 - MathF.Exp(-12 * seconds));
        }
    }
}
