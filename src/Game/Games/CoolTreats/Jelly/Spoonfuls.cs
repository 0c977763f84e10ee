namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>
/// The first touch shakes the fruit off, and everybody gets some. Then the jelly gets smaller and smaller, and after each spoonful it hops away from
/// whoever had that. The last of it hops back onto the plate, takes off whoever wants it, and is eaten all the same.
/// </summary>
sealed class Spoonfuls(Plateful plate, Audience audience, Character[] friends) : Tasting
{
    const int Most = 5;                              // spoonfuls
    const float Last = 0.6f;                         // of its size
    static readonly Vector2[] hideouts = [new(-330, -215), new(340, -195), new(-120, -225), new(230, -205), new(0, -215)];       // seen from the plate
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
            var eating = friend.Taste(jelly.GiveSpoonful(float.Lerp(1, Last, spoonful / (float)Most)));
            jelly.Play(Effects.Whee);
            await jelly.JumpTo(hideouts[spoonful - 1], 260, 0.5f).Yields();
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
