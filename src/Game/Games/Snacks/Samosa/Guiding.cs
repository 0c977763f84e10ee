namespace Pipkin.Games.Snacks.Samosa;

/// <summary>The finger draws in the sky, with coloured smoke, and whatever takes off from the basket flies just there, loops and all, before somebody catches it.</summary>
sealed class Guiding : Leading
{
    const float Apart = 45, Long = 300;              // from point to point, and from one start to the next
    const int Most = 24;
    readonly SamosaGame game;
    readonly Tasting eating;
    readonly Thing pen;
    readonly Trail trail;
    readonly List<Vector2> route = [];

    public Guiding(SamosaGame game, Tasting eating)
    {
        (this.game, this.eating) = (game, eating);
        pen = new(game);
        trail = new(pen, Palette.Plum);
    }

    /// <summary>What was drawn last. Who only taps sees a loop.</summary>
    public Vector2[] RouteFrom(Vector2 start) => route.Count > 2 ? [.. route] : [.. Enumerable.Range(1, 9).Select(i => MathF.SinCos(i * MathF.Tau / 9))
        .Select(turn => start + new Vector2(210 * turn.Sin, 210 * (1 - turn.Cos)))];

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    protected override Vector2[] Way => [new(-60, 0), new(320, 120), new(420, 330), new(120, 380), new(-60, 200), new(-420, 60), new(-520, 280)];
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near) => eating.Give(friend, near);

    protected override bool Lead(Vector2 finger)
    {
        (pen.Position, trail.IsOn) = (finger, true);
        if (route.Count == 0 || Vector2.Distance(route[^1], finger) >= Apart) route.Add(finger);
        if (route.Count > Most) route.RemoveAt(0);
        if (!HasGone(Long)) return false;
        game.Play(Effects.WhooshOut, 0.6f, speed: 1.3f);
        return true;
    }

    protected override void Rest()
    {
        trail.IsOn = false;
        route.Clear();
    }
}
