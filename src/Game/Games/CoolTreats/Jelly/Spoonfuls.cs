namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// The first touch shakes all the fruit off into open mouths. Then the jelly giggles and gets smaller and smaller. The last of it takes off
/// whoever wants it, and is eaten all the same.
/// </summary>
sealed class Spoonfuls(Plateful plate, Audience audience) : Tasting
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
        var mouths = audience.Friends.OrderBy(static friend => friend.Place.X);
        return InARow(plate.Fruit.Zip(mouths), 0.1f, static pair => pair.Second.Swallow(pair.First, height: 300));
    }
}
