namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A samosa with a propeller and somebody in it, who flies beside the basket, and loops the loop to every bite.</summary>
sealed class Looping : Mount
{
    const float High = 70;
    readonly float x;
    int loops;

    public Looping(Game game, Character pilot, Palette smoke, float x) : base(game, pilot, size: 0.72f, Layers.Controls - 3)
    {
        this.x = x;
        Alongside(Body(this, 0, -290, 640).PopUp());
        _ = new Trail(this, smoke) { IsOn = true };
    }

    /// <summary>Its rim hides where who sits in it ends.</summary>
    public static Image Body(Thing parent, float x, float y, float width) => new(parent, Pictures.SamosaPlane, x, y, width, order: 3);

    public override Task Snatch(Thing mouthful)
    {
        loops++;
        Play(Effects.Whee, 0.6f, speed: 1.5f);
        return base.Snatch(mouthful);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        var (sin, cos) = MathF.SinCos(1.4f * Scene.Clock.Now + x);
        return (new(x + 22 * cos, High + 34 * sin), 7 * cos - 360 * loops * MathF.Sign(x));
    }
}
