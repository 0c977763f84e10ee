namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// Everybody bounces on the jelly. A finger that runs along it hurls them up, one after the other, and each comes down mouth first. The first one shakes the fruit off, and all
/// get some. The last of the jelly hops onto a plate, takes off whoever wants it, and is eaten all the same.
/// </summary>
sealed class Spoonfuls(Plateful plate, Audience audience, Character[] friends) : Leading
{
    const int Most = 3;                              // spoonfuls, and then everybody wants to see who is next
    const float Near = 125, Bouncing = 420, Between = 117, Face = 250, Widest = 660;          // Bouncing: so high is a finger that still means the jelly
    int touches, landed;
    Vector2 last;
    Character latest = friends[0];
    Task served = Task.CompletedTask;                // on its plate

    public override bool IsOver => plate.Jelly.FullScale.X == 0;
    protected override Vector2[] Way => [new(-720, -210), new(-560, -260), new(-300, -210)];
    protected override Character Next(Game game) => latest;

    protected override bool Lead(Vector2 finger)
    {
        if (!audience.Bounces || finger.Y > Bouncing) return false;
        latest = friends.MinBy(friend => MathF.Abs(friend.Place.X - finger.X))!;
        if (MathF.Abs(latest.Place.X - finger.X) > Near || Vector2.Distance(finger, last) < Near || audience.IsUp(latest)) return false;
        last = finger;
        return true;
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        var jelly = plate.Jelly;
        var spoonful = touches++;
        if (spoonful <= Most)
        {
            await audience.Hurl(friend);
            if (spoonful == 0) await ShakeOff();
            else await friend.Taste(jelly.GiveSpoonful(1, PlaceUnder(friend, isSecond: spoonful > Most / 2)));
            landed++;
        }
        else if (spoonful == Most + 1)
        {
            await Until(() => landed == Most + 1);
            audience.Bounces = false;
            await (served = Task.WhenAll(plate.Serve(), jelly.Become(audience.TwinOf(friend), friend.Place)));
        }
        else if (!audience.Bounces)
        {
            await served;                            // it is seen as somebody else first
            if (!IsOver) await friend.Taste(jelly.GiveSpoonful(0));
        }
    }

    /// <summary>Not in its face, and not at its feet.</summary>
    static float PlaceUnder(Character friend, bool isSecond)
    {
        var x = Math.Clamp(friend.Place.X + (isSecond ? Between : 0), -Widest, Widest);
        return MathF.Abs(x) < Face ? MathF.CopySign(Face + 30, x) : x;
    }

    Task ShakeOff()
    {
        plate.Jelly.Shudder();
        return InARow(plate.Fruit.Zip(friends.OrderBy(static friend => friend.Place.X)), 0.08f, static pair => pair.Second.Taste(pair.First));
    }
}
