namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>One snowman stands on the other one's head, and the hat is always on the uppermost, until something warm takes their place.</summary>
sealed class Tower : Thing
{
    const float Wide = 235, Head = 190, Smaller = 0.84f, Sway = 4;
    readonly List<Image> snowmen = [];
    readonly Image hat;
    readonly Particles flakes;

    public Tower(Thing plate) : base(plate, 0, 20, order: 6)
    {
        hat = new(this, Snowman.Hat, 4, 700, 140) { Turn = -6, LetsPressesThrough = true };
        flakes = new(this, Snowman.Flakes, y: 250, order: 2);
    }

    public async Task Add()
    {
        var below = snowmen.LastOrDefault();
        var next = new Image(below ?? (Thing)this, Pictures.Snowman, 0, 900, Wide, order: 1) { Scale = new(below is null ? 1 : Smaller) };
        _ = new Image(next, Pictures.SnowPuff, 0, -115, 225, order: 1) { LetsPressesThrough = true };       // it stands in what has fallen
        snowmen.Add(next);
        Play(Effects.Whistle, volume: 0.5f, speed: 0.8f + 0.1f * snowmen.Count);
        await next.MoveTo(0, below is null ? 0.42f * next.Height : Head, 0.3f, ease: Ease.In);
        Play(Effects.FlourPuff);
        flakes.Burst(10);
        foreach (var snowman in snowmen) snowman.Squash(0.1f, 0.4f);
        hat.PutOn(next);
        hat.Order = 1;
        hat.ScaleTo(1, 0.3f);
        hat.TurnTo(-6, 0.3f);
        hat.JumpTo(new(4, 95), 120, 0.3f);
    }

    /// <summary>Down the mountain, without the sledge.</summary>
    public void RollAway()
    {
        Play(Effects.Whee);
        snowmen[0].TurnTo(-720, 1.2f, ease: Ease.In);
        Alongside(snowmen[0].JumpTo(new(1300, -500), 200, 1.2f).AndGone());
    }

    // Upright, however steep the mountain is, and the higher, the further they lean.
    protected override void Advance(float seconds)
    {
        Turn = -Parent!.TurnInScene;
        for (var i = 0; i < snowmen.Count; i++) snowmen[i].Turn = Sway * i * MathF.Sin(2.2f * Scene.Clock.Now - 0.5f * i);
    }
}
