namespace Pipkin.Kit;

/// <summary>A freezer with a window. Frost creeps over the glass while something freezes, and ice flowers grow where the child touches it.</summary>
public sealed class Freezer : Cabinet
{
    const float Wide = 722, Unit = Wide / 980, Floor = -192 * Unit;
    static readonly Vector2 window = new(170 * Unit, 140 * Unit);
    static readonly Spray snow = new(Appliances.IceFlower)
    {
        Width = (16, 26), Life = (1.6f, 2.4f), Speed = (40, 90), Direction = -90, Spread = 50, Gravity = 30, Area = new(190 * Unit, 10), Rate = 9,
    };
    static readonly Spray mist = Sprays.Steam with { Life = (1.2f, 2), Speed = (20, 60), Direction = -90, Gravity = 90, Area = new(200 * Unit, 10), Rate = 5 };
    readonly Image frost;
    readonly Thing glass;
    readonly Particles flakes, cold;

    public Freezer(Thing parent, float x, float y, Masonry look) : base(parent, x, y, Loops.FreezerHum)
    {
        _ = new Image(this, Interface.Shadow, 0, -410 * Unit, 700 * Unit, order: -3) { LetsPressesThrough = true };
        _ = new Image(this, look.Body, width: Wide, order: -2);
        Inside = new(this, 0, Floor);
        flakes = new(this, snow, 0, 170 * Unit, order: 1);
        Door = new(this, look.DoorClosed, look.DoorOpen, Wide, order: 2, orderOpen: 2) { Sound = Effects.FreezerDoor };
        frost = new(this, look.Light, width: Wide, order: 3) { Opacity = 0, LetsPressesThrough = true };
        glass = new(this, 0, -20 * Unit, order: 3) { LetsPressesThrough = true };
        cold = new(this, mist, 0, -200 * Unit, order: 4);
        Switch = this;
    }

    public override Vector2 Extent => new(380 * Unit, 450 * Unit);
    protected override float Room => 600 * Unit;
    protected override float Headroom => 380 * Unit;
    protected override float BarHeight => 500 * Unit;

    protected override Task Show(bool isOn)
    {
        Play(Effects.Switch);
        return Task.CompletedTask;
    }

    protected override void Working()
    {
        frost.FadeTo(1, Seconds, ease: Ease.Linear);
        Alongside(Freeze());
    }

    async Task Freeze()
    {
        for (var second = 1; second < Seconds; second++)
        {
            await After(1);
            Alongside(Bloom(window * new Vector2(Scene.Loop.Random.NextSingle() * 2 - 1, Scene.Loop.Random.NextSingle() * 2 - 1)));
        }
    }

    protected override async Task Rattle()
    {
        Pushed();
        Alongside(Bloom(glass.ToLocal(Scene.Loop.Pointer.Place)));
        await Shake(5, 0.5f);
    }

    /// <summary>An ice flower grows on the glass. It is gone when the door opens.</summary>
    async Task Bloom(Vector2 place)
    {
        var random = Scene.Loop.Random;
        var flower = new Image(glass, Appliances.IceFlower, width: random.Next(60, 110)) { Position = Vector2.Clamp(place, -window, window), Scale = Vector2.Zero };
        Play(Effects.Sparkle, speed: 1 + 0.5f * random.NextSingle());
        flower.TurnTo(random.Next(-90, 90), 0.8f);
        flower.ScaleTo(1, 0.8f, ease: Ease.Back);
        await Until(() => Door.IsOpen);
        flower.Remove();
    }

    protected override void Advance(float seconds)
    {
        (flakes.Flows, cold.Flows) = (IsOn, Door.IsOpen);
        if (Door.IsOpen) frost.Opacity = 0;
    }
}
