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

    void Rise(float height, float seconds)
    {
        foreach (var (pair, temper) in pairs.Zip(tempers)) pair.MoveTo(pair.Position.X, temper.Rim + height, seconds);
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
