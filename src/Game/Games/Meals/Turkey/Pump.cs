namespace Pipkin.Games.Meals.Turkey;

/// <summary>Full of stuffing, with a hose that ends in the turkey. The child pushes its handle down.</summary>
sealed class Pump : Item
{
    const float Wide = 330, Foot = -450, High = 130, Low = 35, Down = 9, Up = 4;         // the last two: strokes a second
    readonly Food turkey;
    readonly Image handle, stuffing;
    readonly Band hose;
    float part, goal;

    public Pump(Panel panel, Food turkey, float x) : base(panel, Pictures.Pump, x, 0, Wide, order: 12)
    {
        (this.turkey, Position) = (turkey, new(x, Foot + Height / 2));
        handle = new(this, Pictures.PumpHandle, 0, High, Wide, order: -1) { LetsPressesThrough = true };
        stuffing = new(this, Pictures.PumpFill, width: Wide, order: -2) { FillFrom = FillFrom.Bottom, Fill = Level(1), LetsPressesThrough = true };
        hose = new(this, Palette.Coral, 50, order: -3) { LetsPressesThrough = true };
    }

    /// <summary>Whoever can't push yet taps it.</summary>
    public Invitation<Pump> Pushed() => Any(OneOf([this]).Traced(this, [new(0, High + 130), new(0, High + 60), new(0, High - 10)], Push),
        OneOf([this]).RubbedOn(this, 250, Push).TakesBack(), OneOf([this]).Pressed().TakesBack());

    /// <summary>Pffft! So much less is left in it, and the handle comes up again.</summary>
    public async Task Empty(float left)
    {
        goal = 1;
        Play(Effects.SqueezeBottle);
        stuffing.FillTo(Level(left), 0.3f);
        await Until(() => part == 1);
        goal = 0;
    }

    // Below its lid, and above its foot.
    static float Level(float left) => 0.18f + 0.5f * left;

    void Push(float part) => goal = MathF.Max(goal, part);

    // Its handle is a part of it.
    protected override bool Shows(Vector2 local, float margin) => MathF.Abs(local.X) < Wide / 2 + margin && local.Y > -Height / 2 && local.Y < High + Height / 2 + margin;

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        part += Math.Clamp(goal - part, -Up * seconds, Down * seconds);
        handle.Position = new(0, float.Lerp(High, Low, part));
        hose.Thickness = 50 + 26 * part;             // something goes through it
        var (from, to) = (new Vector2(-0.3f * Wide, 40 - Height / 2), ToLocal(turkey.ToScene(165, 20)));
        hose.Lie(from, new(from.X - 60, to.Y), to);
    }
}
