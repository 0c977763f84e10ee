namespace Pipkin.Games.Desserts.Donut;

/// <summary>The child takes a ball off somebody's head and leads it through the donut. Whoever catches it there gets a bite. At a touch they shoot themselves.</summary>
sealed class Shooting(BallGame game, int times, Func<Thing> bite) : Leading
{
    int shot, done;

    public override bool IsOver => done >= times;
    protected override Vector2[] Way => [new(560, 330), new(330, 400), new(0, 0)];
    protected override bool Lead(Vector2 finger) => shot < times && game.Hold(finger);
    protected override void Rest() => game.LetGo();

    public override async Task Give(Character friend, Vector2? near)
    {
        if (shot == times) return;
        shot++;
        await game.Shoot(friend, bite);
        done++;
    }
}
