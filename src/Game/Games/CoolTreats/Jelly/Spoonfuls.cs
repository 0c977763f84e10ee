namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>First the fruit, then the jelly, which giggles and gets smaller and smaller. Whoever wants the last of it sees himself in it, and nobody eats that.</summary>
sealed class Spoonfuls(Plateful plate, Audience audience) : Tasting
{
    const int Most = 9;
    const float Last = 0.36f;                        // of its size
    readonly Nibbling fruit = new(plate, plate.Fruit, crumb: null);
    int taken;

    public override async Task Give(Character friend, Vector2? near)
    {
        var jelly = plate.Jelly;
        if (fruit.Take(near ?? friend.Place) is { } piece) await friend.Taste(piece);
        else if (taken == Most) await jelly.Become(audience.TwinOf(friend), friend.Place);
        else await friend.Taste(jelly.GiveSpoonful(float.Lerp(1, Last, ++taken / (float)Most)));
    }
}
