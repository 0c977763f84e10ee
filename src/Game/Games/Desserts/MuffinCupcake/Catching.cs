namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>The finger steers the engine, and whoever it leads up to a muffin has that in his mouth. At a touch somebody bites into the one on the buffer.</summary>
sealed class Catching(Oncoming line) : Leading
{
    const int Enough = 10;
    Flyer? caught;
    int eaten;

    public override bool IsOver => eaten >= Enough;
    protected override Vector2[] Way => [new(0, -200), new(-560, -200), new(560, -200), new(0, -200)];
    protected override Character Next(Game game) => caught!.Side < 0 ? game.Pipkin : game.Guest;
    protected override void Rest() => line.Steer(null);

    protected override bool Lead(Vector2 finger)
    {
        line.Steer(finger.X);
        return (caught = line.Caught) is not null;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        eaten++;
        var piece = caught?.Leave() ?? line.BiteOff(friend);
        caught = null;
        await friend.Taste(piece);
    }
}
