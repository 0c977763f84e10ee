namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The child steers a balloon along the pancake, and whoever sits in it eats on the way.</summary>
/// <param name="aside">How far a mouth keeps away from the finger: nobody hides what he eats.</param>
sealed class Steering(Sharing eating, IReadOnlyDictionary<Character, Gondola> gondolas, float aside) : Leading
{
    const float Apart = 95, Near = 60;
    Character? pilot;
    Vector2 last;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override Vector2[] Way => [new(400, 290), new(240, 290), new(80, 290)];
    protected override Character Next(Game game) => pilot!;

    protected override bool Lead(Vector2 finger)
    {
        pilot ??= gondolas.Keys.MinBy(friend => Vector2.Distance(friend.Place, finger))!;
        gondolas[pilot].Goal = finger + new Vector2(aside * MathF.Sign(pilot.Rest.X), 0);
        return Vector2.Distance(finger, last) > Apart && Vector2.Distance(finger, Nearest(finger)) < Near;
    }

    protected override void Rest()
    {
        pilot = null;
        foreach (var gondola in gondolas.Values) gondola.Goal = null;
    }

    public override Task Give(Character friend, Vector2? near)
    {
        last = near ?? last;
        return eating.Give(friend, near);
    }
}
