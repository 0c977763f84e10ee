namespace Pipkin.Games.Snacks.Samosa;

/// <summary>A samosa with a propeller and somebody in it, who loops round the basket with his head inwards, and dives for every bite.</summary>
sealed class Looping : Mount
{
    const float Calm = 0.45f, Brisk = 2.6f;
    static readonly Vector2 round = new(690, 325);
    float way, pace = Brisk;

    /// <param name="begin">Where on the loop: 0 is on the right.</param>
    public Looping(Game game, Character pilot, Palette smoke, float begin) : base(game, pilot, size: 0.58f, Layers.Controls - 3)
    {
        way = begin;
        Alongside(Body(this, 0, -290, 640).PopUp());
        _ = new Trail(this, smoke) { IsOn = true };
    }

    /// <summary>Its rim hides where who sits in it ends.</summary>
    public static Image Body(Thing parent, float x, float y, float width) => new(parent, Pictures.SamosaPlane, x, y, width, order: 3);

    public override Task Snatch(Thing mouthful)
    {
        pace = Brisk;
        Play(Effects.Whee, 0.6f, speed: 1.5f);
        return base.Snatch(mouthful);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        pace = float.Lerp(pace, Calm, Ease.Follow(seconds));
        way += pace * seconds;
        var (sin, cos) = MathF.SinCos(way);
        return (round * new Vector2(cos, sin), float.RadiansToDegrees(way) + 90);
    }
}
