namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>A hair dryer for five at once that blows cold. It hangs above them, and is pulled down over their heads.</summary>
sealed class Hood : Machine
{
    /// <summary>So much it is for five at once, and their tray as well.</summary>
    public const float Large = 1.3f;
    const float Wide = 900, High = 625, Down = -20;

    public Hood(Panel panel) : base(panel, 0, High, Loops.FreezerHum, order: 4)
    {
        Scale = new(Large);
        _ = new Image(this, Pictures.Hood, 0, 328, Wide);         // with its cable
        Switch = new Image(this, Appliances.OvenKnob, 0, -20, 150, order: 1);
        Extent = new(Wide / 2, 250);
    }

    public override Vector2 Extent { get; }
    protected override float BarHeight => 330;

    /// <summary>The child pulls it down over them, and it snaps shut.</summary>
    public async Task Covers(Thing clients)
    {
        await DroppedOn(clients).Saying(Voices.PullIt);
        await MoveTo(0, Down, 0.25f, ease: Ease.In);
        StayHere();
        Play(Effects.Pop);
        Squash(0.06f);
        clients.Squash(0.15f);
    }

    public Motion Lift()
    {
        Alongside(TurnOff());
        Play(Effects.Spray);
        return MoveTo(0, 1000, 0.5f, ease: Ease.In);
    }

    /// <summary>Ice flowers grow all over it.</summary>
    protected override void Working() => Alongside(InARow(Enumerable.Range(0, 9), 0.22f, number =>
    {
        var flower = new Image(this, Appliances.IceFlower, (number * 4 % 9 - 4) * 66, 30 - 45 * (number % 4), 100, order: 2) { Scale = Vector2.Zero };
        Play(Effects.Sparkle, speed: 1 + 0.06f * number);
        flower.ScaleTo(1, 0.6f, ease: Ease.Back);
    }));

    protected override Task Show(bool isOn)
    {
        Switch.TurnTo(isOn ? -90 : 0, 0.3f);
        return Task.CompletedTask;
    }

    // It hangs on its cable, wherever the finger goes.
    protected override void Advance(float seconds) => Position = Position with { X = 0 };
}
