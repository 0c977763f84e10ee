namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>The finger rocks the ball to and fro, and whoever it leans to sucks in some of it. He is also meant by a tap.</summary>
sealed class Rocking(SpaghettiGame game, Tumbler tumbler) : Leading
{
    const float Stroke = 160;
    readonly Encore slurping = new(Tumbler.Lengths, tumbler.RockTo) { IsInTurn = true };
    float? begun;                                    // where the finger was at the last one
    float way;

    public override bool IsOver => slurping.IsOver;
    protected override float Pause => 0.8f;
    protected override Vector2[] Way => [new(0, -200), new(430, -200), new(-430, -200), new(0, -200)];

    protected override bool Lead(Vector2 finger)
    {
        begun ??= finger.X;
        way = finger.X - begun.Value;
        tumbler.Push(way);
        if (IsTooSoon || MathF.Abs(way) < Stroke) return false;
        begun = finger.X;
        return true;
    }

    protected override void Rest() => begun = null;
    protected override Character Next(Game party) => way < 0 ? game.Pipkin : game.Guest;
    public override Task Give(Character friend, Vector2? near) => slurping.Give(friend, near);
}
