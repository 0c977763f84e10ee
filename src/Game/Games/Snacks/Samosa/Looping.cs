namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A samosa with a propeller and somebody in it, who flies beside the basket, and loops the loop to every bite.</summary>
sealed class Looping : Mount
{
    const float High = 70;
    readonly float x;
    readonly Image body;
    int loops;
    bool isEaten;

    public Looping(Game game, Character pilot, Palette smoke, float x) : base(game, pilot, size: 0.72f, Layers.Controls - 3)
    {
        this.x = x;
        body = new(this, Pictures.SamosaPlane, 0, -290, 640, order: 3);          // its rim hides where who sits in it ends
        Alongside(body.PopUp());
        _ = new Trail(this, smoke) { IsOn = true };
    }

    /// <summary>It is a samosa, after all. For a moment who sat in it doesn't notice.</summary>
    public async Task BeEaten()
    {
        isEaten = true;
        for (var left = 2; left >= 0; left--)
        {
            Play(Effects.BiteCrunchy, speed: 0.8f + 0.1f * left);
            Rider.Chew();
            await body.ScaleTo(left / 3f, 0.22f);
        }
    }

    public override Task Snatch(Thing mouthful)
    {
        loops++;
        Play(Effects.Whee, 0.6f, speed: 1.5f);
        return base.Snatch(mouthful);
    }

    protected override void Advance(float seconds)
    {
        if (!isEaten) base.Advance(seconds);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        var (sin, cos) = MathF.SinCos(1.4f * Scene.Clock.Now + x);
        return (new(x + 22 * cos, High + 34 * sin), 7 * cos - 360 * loops * MathF.Sign(x));
    }
}
