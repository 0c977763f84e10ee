namespace Pipkin.Games.Snacks.Nachos;

/// <summary>A chip with somebody in it, on a chute of cheese that winds round the mountain. At its foot one is hurled up again, head over heels.</summary>
sealed class Sledge : Mount
{
    const float Calm = 1.3f, Brisk = 5, Sitting = 125;
    static readonly Vector2[] way =
    [
        new(-880, 205), new(-815, 197), new(-582, 195), new(-350, 215), new(-119, 240), new(117, 252), new(344, 229), new(571, 175),
        new(776, 74), new(727, -127), new(522, -240), new(305, -315), new(78, -367), new(-156, -385), new(-386, -389), new(-620, -396), new(-850, -420),
    ];
    float at, pace = Calm;                           // places of the way, and how many a second
    int thrown;

    public Sledge(Game game, Character friend, float begin) : base(game, friend, size: 0.74f, Layers.Friends + 3)
    {
        at = begin;
        Alongside(new Image(this, Pictures.Chip, 0, -262, 450, order: 3) { Turn = 180, Scale = new(1, 0.62f), LetsPressesThrough = true }.PopUp());
    }

    public override Task Snatch(Thing mouthful)
    {
        pace = Brisk;
        return base.Snatch(mouthful);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        pace = float.Lerp(pace, Calm, Ease.Follow(1.2f * seconds));
        at += pace * seconds;
        if (at >= way.Length - 1)
        {
            (at, thrown) = (0, thrown + 1);
            Play(Effects.Whee, 0.5f);
            Rider.Cheer();
        }
        var (from, to) = (way[(int)at], way[(int)at + 1]);
        var steep = float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, MathF.Abs(to.X - from.X)));
        return (Vector2.Lerp(from, to, at % 1) + new Vector2(0, Sitting), 360 * thrown + 0.4f * steep * MathF.Sign(to.X - from.X));
    }
}
