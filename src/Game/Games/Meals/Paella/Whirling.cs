namespace Pipkin.Games.Meals.Paella;

/// <summary>The finger takes the merry-go-round by its rim and turns it, as fast as it likes. What flies out of the pan is for whoever rides past.</summary>
sealed class Whirling(PaellaGame game, Carousel carousel, Tasting eating) : Leading
{
    const float Bite = 0.9f;                         // so far it is turned for each
    const int Slow = 6;                              // bites, and it is so fast that more flies into a mouth at once
    float? last;
    float turned;
    int given;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => given > Slow;
    protected override Vector2[] Way => [.. Enumerable.Range(0, 9).Select(i => carousel.RimAt(-0.4f * i))];

    public override Vector2 Nearest(Vector2 place) => carousel.RimAt(0);
    public override Task Give(Character friend, Vector2? near)
    {
        given++;
        return eating.Give(friend, friend.Place);
    }

    protected override Character Next(Game party) => game.Crowd.All.MinBy(friend => Vector2.Distance(friend.Place, carousel.RimAt(last ?? 0)))!;

    protected override bool Lead(Vector2 finger)
    {
        var angle = carousel.AngleAt(finger);
        var way = MathF.IEEERemainder(angle - (last ?? angle), 2 * MathF.PI);
        last = angle;
        carousel.Turned(way);
        turned += MathF.Abs(way);
        if (turned < Bite) return false;
        turned = 0;
        return true;
    }

    protected override void Rest() => last = null;
}
