namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>First the fruit, then the jelly, which giggles and gets smaller and smaller. The last of it takes off whoever wants it, until somebody eats it all the same.</summary>
sealed class Spoonfuls(Plateful plate, Audience audience) : Tasting
{
    const int Most = 3, Shy = 2;                     // spoonfuls, and how many friends leave the last one
    const float Last = 0.36f;                        // of its size
    readonly Nibbling fruit = new(plate, plate.Fruit, crumb: null);
    int taken, left;

    public override bool IsOver => plate.Jelly.FullScale.X == 0;

    public override async Task Give(Character friend, Vector2? near)
    {
        var jelly = plate.Jelly;
        if (fruit.Take(near ?? friend.Place) is { } piece) await friend.Taste(piece);
        else if (taken < Most) await friend.Taste(jelly.GiveSpoonful(float.Lerp(1, Last, ++taken / (float)Most)));
        else if (left++ < Shy) await jelly.Become(audience.TwinOf(friend), friend.Place);
        else if (jelly.FullScale.X > 0) await friend.Taste(jelly.GiveSpoonful(0));
    }
}
