namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Whatever belongs into a burger, on two cheeses. Pulled back and let go, it shoots off, up the ramp, and flies on without its wheels.</summary>
sealed class ToyCar : Item
{
    const float Wheel = 132, Rolling = 1.1f;         // degrees for each unit of its way
    static readonly Vector2[] ramp = [new(-345, -390), new(-200, -350), new(-60, -185)];
    readonly Image[] wheels;

    public ToyCar(Panel road, Picture load, float x, float y, float width = 370) : base(road, load, x, y, width, order: 5)
    {
        var axle = 0.8f * Extent.Y;
        wheels = [.. new[] { -0.3f, 0.3f }.Select(part => new Image(this, Pictures.CheeseWheel, part * MathF.Max(width, 300), -axle, Wheel, order: 1))];
        HasShadow = false;
        _ = new Shadow(this) { Foot = (0, -axle - 0.4f * Wheel, MathF.Max(width, 300)) };
    }

    public async Task Race()
    {
        Play(Effects.Whee, speed: 1.2f);
        IsOnTop = true;
        await MoveTo(ramp[0], 0.15f, ease: Ease.In);
        TurnTo(40, 0.14f);
        await MoveAlong(ramp, 0.16f, ease: Ease.Linear);
        Play(Effects.Boing);
        foreach (var wheel in wheels)
        {
            wheel.PutOn(Parent!);
            wheel.Order = 6;
            Alongside(wheel.JumpTo(new(wheel.Position.X - 1300, -430), 160, 1, turn: 900).AndGone());
        }
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        foreach (var wheel in wheels.Where(wheel => wheel.Parent == this)) wheel.Turn = -Rolling * Position.X;
    }
}
