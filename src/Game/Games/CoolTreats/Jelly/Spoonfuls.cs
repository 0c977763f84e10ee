namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// The first touch shakes the fruit off, and everybody gets some. Then the jelly gets smaller and smaller, and after each spoonful it hops away from
/// whoever had that. The last of it hops back onto the plate, takes off whoever wants it, and is eaten all the same.
/// </summary>
sealed class Spoonfuls(Plateful plate, Audience audience, Character[] friends) : Tasting
{
    const int Most = 5;                              // spoonfuls
    const float Last = 0.7f;                         // of its size
    /// <summary>Where each is bitten off, not in its face, and where it hops then, seen from the plate.</summary>
    static readonly (float Bite, Vector2 Hideout)[] hops =
        [(-560, new(-330, -215)), (560, new(340, -195)), (-320, new(-120, -225)), (320, new(230, -205)), (-440, new(0, -215))];
    int touches;

    public override bool IsOver => plate.Jelly.FullScale.X == 0;

    public override async Task Give(Character friend, Vector2? near)
    {
        var jelly = plate.Jelly;
        var spoonful = touches++;
        if (spoonful == 0) await ShakeOff();
        else if (spoonful <= Most)
        {
            audience.Bounces = false;
            var (bite, hideout) = hops[spoonful - 1];
            var eating = friend.Taste(jelly.GiveSpoonful(float.Lerp(1, Last, spoonful / (float)Most), bite));
            jelly.Play(Effects.Whee);
            await jelly.JumpTo(hideout, 260, 0.5f).Yields();
            jelly.Play(Effects.Boing);
            await eating;
        }
        else if (spoonful == Most + 1) await Task.WhenAll(plate.Serve(), jelly.Become(audience.TwinOf(friend), friend.Place));
        else if (!IsOver) await friend.Taste(jelly.GiveSpoonful(0));
    }

    Task ShakeOff()
    {
        plate.Jelly.Shudder();
        return InARow(plate.Fruit.Zip(friends.OrderBy(static friend => friend.Place.X)), 0.08f, static pair => pair.Second.Taste(pair.First));
    }
}
