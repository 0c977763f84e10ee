namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A swing boat full of friends. It follows the finger, higher each time, and swings on by itself.</summary>
sealed class SwingBoat : Thing
{
    const float Long = 400, Wide = 640, Widest = 50, Leisure = 9;
    readonly Thing arm;
    readonly MusicBox music;
    float beat, high = Leisure;

    public SwingBoat(Panel panel, float x, float y) : base(panel, x, y)
    {
        foreach (var foot in new[] { -470, 470 }) _ = new Image(this, Interface.Shadow, foot, -742, 190) { IsFixed = true };
        _ = new Image(this, Pictures.SwingFrame, 0, -345, 1130) { IsFixed = true };
        arm = new(this, order: 1);
        _ = new Image(arm, Pictures.SwingRods, 0, -0.46f * Long, Wide);
        Body = new(arm, Pictures.SwingBoat, 0, -Long, Wide, order: 5);
        music = new(this);
    }

    /// <summary>Where the child takes hold of it.</summary>
    public Image Body { get; }
    /// <summary>Degrees that it hangs aside.</summary>
    public float Lean => arm.Turn;
    /// <summary>It swings as high as it can.</summary>
    public bool IsWild { private get; set; }

    /// <summary>Somebody or something to sit in it.</summary>
    public T Seat<T>(Func<Thing, T> rider, float x) where T : Thing
    {
        var one = rider(arm);
        one.Position = new(x, one.Extent.Y - Long + 2);
        return one;
    }

    /// <summary>Up there whatever is loose flies out.</summary>
    public Moment Peaks()
    {
        var before = MathF.Abs(arm.Turn);
        return Until(() =>
        {
            high = Widest;                           // until then it doesn't come to rest
            var isThere = MathF.Abs(arm.Turn) > 0.6f * Widest && MathF.Abs(arm.Turn) <= before;
            before = MathF.Abs(arm.Turn);
            return isThere;
        });
    }

    protected override void Advance(float seconds)
    {
        var hand = Scene.Loop.Pointer;
        var isHeld = hand.Held == Body;
        high = IsWild ? Widest : isHeld ? MathF.Min(Widest, high + 30 * seconds) : float.Lerp(high, Leisure, Ease.Follow(0.6f * seconds));
        beat += (IsWild ? 6.5f : 3.6f) * seconds;
        var goal = isHeld && !IsWild ? Math.Clamp(0.09f * (hand.Place.X - Place.X), -Widest, Widest) : high * MathF.Sin(beat);
        arm.Turn = float.Lerp(arm.Turn, goal, Ease.Follow(9 * seconds));
        music.Plays = high > 2 * Leisure;
    }
}
