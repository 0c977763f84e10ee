namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>
/// A hamster can be of use in a kitchen. He runs after whatever hangs before his nose, and that drives a machine. When it is taken away he stops, and the wheel doesn't.
/// </summary>
sealed class HamsterWheel : Thing
{
    const float Wide = 600, Fast = 620, Size = 0.94f, Rounds = 2;
    static readonly Vector2 seat = new(0, -22), hook = new(236, -10);
    static readonly Spray sweat = Sprays.Spatter(Interface.WaterDrop) with { Width = (34, 24), Rate = 9, Opacity = 1 };
    readonly Character hamster;
    readonly Image back, rim;
    readonly Thing inside;
    readonly Particles drops;
    float pace;                                      // degrees a second

    public HamsterWheel(Panel panel, float x, float y, Character hamster) : base(panel, x, y, order: 3)
    {
        this.hamster = hamster;
        _ = new Image(this, Interface.Shadow, 0, -0.51f * Wide, 0.9f * Wide, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.WheelStand, width: 1.19f * Wide, order: -1);
        back = new(this, Pictures.WheelBack, width: Wide);
        inside = new(this, order: 1);
        drops = new(this, sweat, 0, 170, order: 4);
        rim = new(this, Pictures.WheelRim, width: Wide, order: 2);
        _ = new Image(this, Pictures.WheelRod, width: 1.19f * Wide, order: 4) { LetsPressesThrough = true };
    }

    public override Vector2 Extent => new(Wide / 2, Wide / 2);

    /// <summary>It rolls in, and he can't resist.</summary>
    public async Task Comes()
    {
        back.Turn = rim.Turn = 500;
        back.TurnTo(0, 0.5f);
        rim.TurnTo(0, 0.5f);
        await this.SlideIn();
        Play(Effects.DropPlate);
        await hamster.GetOn(inside, seat, Size, order: 0);
    }

    /// <summary>There it hangs, just out of reach.</summary>
    public async Task Run(Thing bait)
    {
        bait.PutOn(this);
        bait.Order = 5;
        hamster.OpenMouth(0.5f);
        hamster.Stares = ToScene(hook);
        pace = Fast;
        drops.Flows = true;
        Play(Effects.Squeak, speed: 1.3f);
        await bait.JumpTo(hook, 60, 0.25f);
    }

    /// <summary>Round he goes, head down. At last he gets it.</summary>
    public async Task Stop(Thing bait)
    {
        drops.Flows = false;
        Play(Effects.Whee);
        hamster.OpenMouth(1.2f);
        (hamster.Position, hamster.Stares) = (seat, null);
        inside.TurnTo(-360 * Rounds, 1.1f, ease: Ease.Out);
        await After(1.1f);
        (inside.Turn, pace) = (0, 0);
        hamster.Wobble(14, 0.8f);
        await hamster.Swallow(bait, height: 80, seconds: 0.3f);
        hamster.ComeBack((Game)Scene, -590);
        hamster.Cheer();
        this.Leave();
    }

    protected override void Advance(float seconds)
    {
        if (pace == 0) return;
        back.Turn -= pace * seconds;
        rim.Turn -= pace * seconds;
        if (!drops.Flows) return;
        var step = 17 * Scene.Clock.Now;
        (hamster.Position, hamster.Turn) = (seat + new Vector2(16 * MathF.Sin(0.3f * step), 16 * MathF.Abs(MathF.Sin(step))), 5 * MathF.Sin(step));
    }
}
