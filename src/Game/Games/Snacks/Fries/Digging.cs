namespace Pipkin.Games.Snacks.Fries;

/// <summary>The finger ploughs through the tub, fries fly, and somebody comes up wherever it has dug, with his mouth full.</summary>
/// <param name="spray">Told where it digs.</param>
sealed class Digging(int times, Action<Vector2> spray, Func<Character, Vector2?, Task> feed) : Leading
{
    const float Scoop = 85;
    const int Deep = 4;                              // scoops to somebody's hat
    int scoops, fed;

    public override bool IsOver => fed >= times;
    protected override Vector2[] Way => [new(-480, -110), new(-120, -160), new(260, -90), new(520, -150)];

    protected override bool Lead(Vector2 finger)
    {
        if (!HasGone(Scoop)) return false;
        spray(finger);
        return ++scoops % Deep == 0;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;                          // somebody else has just begun with the last
        fed++;
        await feed(friend, near);
    }
}
