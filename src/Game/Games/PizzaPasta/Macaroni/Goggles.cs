namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>Diving goggles against onions. They are so tight that what is cried stays in them.</summary>
sealed class Goggles : Thing
{
    const float Wide = 292, Deep = 112, OnForehead = 160, OverEyes = 82;
    static readonly Vector2[] glasses = [new(-60, 6), new(56, -4)];
    static readonly Spray gush = Tears.Drops with { Direction = 140, Spread = 80, Speed = (300, 760), Area = new(90, 20) };
    readonly Crop pool;
    readonly Image water, fog;
    readonly Thing[] wipers;
    readonly Particles bubbles, waterfall;
    readonly List<Image> splats = [];

    public Goggles(Character face) : base(face, 0, OnForehead, order: 1)
    {
        LetsPressesThrough = true;
        _ = new Image(this, Pictures.GogglesGlass, width: Wide);
        pool = new(this, 0, 0, Wide, 0);
        water = new(pool, Pictures.GogglesWater, width: Wide);
        bubbles = new(this, new Spray(Interface.Bubble) { Width = (10, 22), Speed = (20, 60), Gravity = -60, Area = new(85, 8), Rate = 8 }, y: -22);
        fog = new(this, Pictures.GogglesFog, width: Wide) { Opacity = 0 };
        _ = new Image(this, Pictures.Goggles, width: Wide, order: 1);
        wipers = [.. glasses.Select(glass => new Thing(this, glass.X, -46, order: 2) { Scale = Vector2.Zero, Turn = 55 })];
        foreach (var wiper in wipers) _ = new Image(wiper, Pictures.Wiper, 0, 36, 36);
        waterfall = new(face, gush, order: -1);
    }

    /// <summary>How high the water stands in them, from 0 to 1.</summary>
    public float Level { get; set; }

    public float Fog { set => fog.FadeTo(0.9f * value, 0.6f); }

    /// <summary>Two tiny wipers: squeak, squeak.</summary>
    public async Task Wipe()
    {
        foreach (var wiper in wipers) wiper.ScaleTo(1, 0.1f);
        for (var stroke = 1; stroke <= 4; stroke++)
        {
            Play(Effects.Squeak, speed: stroke % 2 == 0 ? 1.6f : 1.4f);
            foreach (var wiper in wipers) wiper.TurnTo(stroke % 2 == 0 ? 55 : -55, 0.16f);
            await After(0.16f);
        }
        foreach (var wiper in wipers) wiper.ScaleTo(0, 0.15f);
    }

    public void PullDown()
    {
        MoveTo(0, OverEyes, 0.35f, ease: Ease.Back);
        Play(Effects.Squeak, delay: 0.3f);
    }

    public void PushUp()
    {
        Play(Effects.Pop);
        MoveTo(0, OnForehead, 0.35f, ease: Ease.Back);
    }

    public void Overflow()
    {
        Play(Effects.Splash);
        Play(Effects.PourWater);
        waterfall.Burst(16);
        Level = 0;
        PushUp();
    }

    public async Task Splatter(int side)
    {
        var slice = new Image(this, Pictures.TomatoRing, width: 112, order: 2) { Position = glasses[side], Turn = 80 * side, Scale = new(0.2f) };
        splats.Add(slice);
        Play(Effects.ButterPlop);
        await slice.ScaleTo(1, 0.25f, ease: Ease.Back);
    }

    /// <summary>Nobody dives with tomatoes on his glasses.</summary>
    public void Clean() => splats.ForEach(static splat => splat.Remove());

    protected override void Advance(float seconds)
    {
        var height = float.Lerp(pool.Size.Y, Level * Deep, Ease.Follow(4 * seconds));
        (pool.Size, pool.Position) = (new(Wide, height), new(0, (height - Deep) / 2));
        water.Position = -pool.Position;
        bubbles.Flows = Level > 0;
    }
}
