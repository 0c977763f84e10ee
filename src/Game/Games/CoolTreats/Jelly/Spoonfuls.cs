namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// The first touch shakes the fruit off, and everybody gets some. Then the jelly giggles and gets smaller and smaller. The last of it takes off
/// whoever wants it, and is eaten all the same.
/// </summary>
sealed class Spoonfuls(Plateful plate, Audience audience, Character[] friends) : Tasting
{
    const int Most = 3;                              // spoonfuls
    const float Last = 0.36f;                        // of its size
    int touches;

    public override bool IsOver => plate.Jelly.FullScale.X == 0;

    public override async Task Give(Character friend, Vector2? near)
    {
        var jelly = plate.Jelly;
        var spoonful = touches++;
        if (spoonful == 0) await ShakeOff();
        else if (spoonful <= Most) await friend.Taste(jelly.GiveSpoonful(float.Lerp(1, Last, spoonful / (float)Most)));
        else if (spoonful == Most + 1) await jelly.Become(audience.TwinOf(friend), friend.Place);
        else if (!IsOver) await friend.Taste(jelly.GiveSpoonful(0));
    }

    Task ShakeOff()
    {
        plate.Jelly.Shudder();
        return InARow(plate.Fruit.Zip(friends.OrderBy(static friend => friend.Place.X)), 0.08f, static pair => pair.Second.Taste(pair.First));
    }
}
