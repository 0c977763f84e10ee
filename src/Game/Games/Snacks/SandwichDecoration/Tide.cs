namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>The sea has come as far as the towel, and things to wear swim in it. The child pulls it up like a blanket, and lets it run back.</summary>
sealed class Tide : Thing
{
    const float Wide = 2700, Away = -720, Low = -395, High = 235, Apart = 205;
    readonly Image[] flotsam;
    readonly Particles drops;
    int washed;

    public Tide(Thing panel, IReadOnlyList<Picture> things) : base(panel, 0, Away, order: 30)
    {
        Heaviness = 0.5f;
        flotsam = [.. things.Select((thing, i) => new Image(this, thing, Apart * (i - (things.Count - 1) / 2f), 0, thing.WidthIn(150), order: -1))];
        foreach (var thing in flotsam) thing.Position += new Vector2(0, 0.35f * thing.Height - 15);
        var water = new Image(this, Pictures.Tide, width: Wide) { LetsPressesThrough = true };
        water.Position = new(0, -0.5f * water.Height + 30);
        drops = new(this, Sprays.Spatter(Interface.WaterDrop) with { Speed = (400, 900), Area = new(700, 20) }, order: 1);
    }

    public Motion Rise() => MoveTo(0, Low, 0.5f, ease: Ease.Back);
    public Motion Ebb() => MoveTo(0, Away, 0.5f, ease: Ease.In);

    /// <summary>Over all heads, and down again. Nobody sees who takes what.</summary>
    public async Task Wash(Action hidden)
    {
        (Home, IsOnTop) = (null, false);
        Play(Effects.Splash, speed: 0.8f + 0.06f * washed);
        drops.Burst(10 + 3 * washed);
        await MoveTo(0, High, 0.22f);
        flotsam[washed++].IsVisible = false;
        hidden();
        await MoveTo(0, Low, 0.3f, ease: Ease.In);
    }

    protected override bool Shows(Vector2 local, float margin) => local.Y < 40 + margin;

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < flotsam.Length; i++) flotsam[i].Turn = 14 * MathF.Sin(2 * Scene.Clock.Now + i);
    }
}
