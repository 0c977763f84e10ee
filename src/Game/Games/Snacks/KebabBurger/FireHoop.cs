namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A hoop that somebody bears on his hat. With oil on it, it burns, and whatever leaps through its flames comes out fried.</summary>
sealed class FireHoop : Machine
{
    const int Count = 15, Highest = 6;               // flames, and leaps that make them higher
    const float Low = 0.7f;                          // of a flame when nobody leaps
    static readonly Vector2 rim = new(150, 262);
    readonly Image[] flames;
    readonly Image left;
    readonly Character bearer;
    float burning, flare;                            // how many of them burn, and how much higher
    float? goal;                                     // none before the child has lit it
    int leaps;

    public FireHoop(Panel ring, Character bearer, float x, float y) : base(ring, x, y, Loops.StoveFire, order: 4)
    {
        this.bearer = bearer;
        _ = new Image(this, Pictures.HoopRight, width: 400, order: -1);
        Switch = left = new(this, Pictures.HoopLeft, width: 400, order: 3);
        // The left half is nearer: what leaps from there is behind it first, and before the other one at last.
        flames = [.. Enumerable.Range(0, Count).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / Count);
            return new Image(this, Pictures.HoopFlame, rim.X * sin, rim.Y * cos + 32, 140, order: sin < 0 ? 4 : -2) { Scale = Vector2.Zero, LetsPressesThrough = true };
        })];
        Starts = static hoop => hoop.RubbedOn(hoop, 900, ((FireHoop)hoop).Kindle, round: rim).OrPressed(hoop).ShownAtOnce();
    }

    public override Vector2 Extent => rim;
    protected override bool Shows(Vector2 local, float margin) => (local / (rim + new Vector2(40 + margin))).Length() < 1;

    // Wherever a finger goes round it, one flame after the other springs up.
    void Kindle(float part)
    {
        if ((int)(part * Count) > (int)burning) Play(Effects.Pop, speed: 0.8f + part);
        burning = MathF.Max(burning, part * Count);
    }

    /// <summary>Oil flies there from here, drop by drop, all round, and it shines.</summary>
    public async Task Takes(Vector2 from)
    {
        const int drops = 12;
        left.TintTo(Palette.Butter.Light, 0.6f);
        await InARow(Enumerable.Range(0, drops), 0.04f, async i =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / drops);
            var drop = new Image(this, Interface.OilDrop, width: 80, order: 6) { Position = ToLocal(from), LetsPressesThrough = true };
            await drop.JumpTo(rim * new Vector2(sin, cos), 60, 0.3f).AndGone();
            Play(Effects.ButterPlop, speed: 0.8f + 0.05f * i);
        });
    }

    /// <summary>Through the flames, over and over: each from higher up, with one more somersault, and the fire greets it with larger flames.</summary>
    public async Task Leaps(Thing one, Action comesOut)
    {
        one.PutOn(this);
        one.Order = 1;
        Play(Effects.Whee);
        await one.JumpTo(Vector2.Zero, 150 + 28 * leaps, 0.35f, turn: 180 + 360 * leaps);
        comesOut();
        leaps = Math.Min(leaps + 1, Highest);
        flare = 0.82f + 0.18f * leaps;
        Play(Effects.StarBurst);
        ((Game)Scene).Celebration.Burst(Place, 10 + 5 * leaps);
        bearer.Squash(0.08f);
        this.Wobble(5, 0.5f);
    }

    protected override Task Show(bool isOn)
    {
        goal = isOn ? Count : 0;
        Play(isOn ? Effects.StoveOn : Effects.StoveOff);
        return Task.CompletedTask;
    }

    protected override void Advance(float seconds)
    {
        if (goal is { } end) burning += Math.Clamp(end - burning, -30 * seconds, 30 * seconds);
        flare = MathF.Max(0, flare - 1.6f * seconds);
        foreach (var (i, flame) in flames.Index())
        {
            var size = Math.Clamp(burning - i, 0, 1) * (Low + 0.5f * flare * (flame.Position.Y > 0 ? 1 : 0.4f));        // not into the bearer's face
            flame.Scale = size * new Vector2(1, 1 + 0.16f * MathF.Sin(11 * Scene.Clock.Now + 2.3f * i));
        }
    }
}
