namespace Pipkin.Games.Snacks.Nachos;

/// <summary>Wherever the finger runs the mountain spits there, and somebody leaps out of his boat after it, like a dog after a ball.</summary>
sealed class Spitting(NachosGame game, Tasting eating) : Leading
{
    const float Near = 330, Crumbs = 0.3f;
    static readonly (Vector2 Low, Vector2 High) air = (new(-780, -330), new(780, 330));
    static readonly Vector2[] beyond = [new(-560, 290), new(560, 250), new(-230, 340), new(640, -120), new(-700, 60)];
    int spat;

    /// <summary>Where the next chips fly.</summary>
    public Vector2 Aim { get; private set; }
    /// <summary>Nobody wants to see crumbs on a plate: somebody else takes those.</summary>
    public override bool IsOver => eating.IsOver || game.Mountain.Parent is Bites { Left: < Crumbs };
    public override bool ComesInPieces => true;
    protected override float Pause => 0.4f;
    protected override Vector2[] Way => [game.Mountain.Place, new(520, 260), new(-520, 260)];
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

    protected override bool Lead(Vector2 finger) => !IsTooSoon;

    /// <summary>Who is touched, or only the mountain, gets it high into the air.</summary>
    public override Task Give(Character friend, Vector2? near)
    {
        var isFar = near is { } finger && Vector2.Distance(finger, game.Mountain.Place) > Near;
        Aim = isFar ? Vector2.Clamp(near!.Value, air.Low, air.High) : beyond[spat++ % beyond.Length];
        return eating.Give(friend, isFar ? game.Mountain.Place : near);
    }
}
