namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>The dragon's back goes up and down wherever the finger strokes it, and whoever sits there is dipped into the soup.</summary>
sealed class Waves(ChineseSoupGame game, Ride ride, int sips) : Leading
{
    const float Deep = 90;
    int given;
    Vector2 last;

    public override bool IsOver => given >= sips;
    protected override float Pause => 0.55f;
    protected override Vector2[] Way => [new(-480, 60), new(-480, -190), new(-200, 60), new(60, -190), new(60, 200)];
    protected override Character Next(Game party) => MathF.Abs(last.X - game.Pipkin.Place.X) < MathF.Abs(last.X - game.Guest.Place.X) ? game.Pipkin : game.Guest;

    protected override bool Lead(Vector2 finger)
    {
        last = finger;
        return MathF.Abs(ride.Stroke(finger)) > Deep && !IsTooSoon;
    }

    protected override void Rest() => ride.Stroke(null);

    public override Task Give(Character friend, Vector2? near) => IsOver ? Task.CompletedTask : ride.Dip(friend, 1 - ++given / (float)sips);
}
