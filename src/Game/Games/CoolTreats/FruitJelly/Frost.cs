namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The cold creeps along the ceiling, and whatever there is to choose from is frozen in blocks of ice. More of these stand on the table, one for each kind.
/// A finger that runs along the blocks knocks down one after the other.</summary>
static class Frost
{
    const float Wide = 1280, Rim = 1.3f;             // how much larger a block is than what is in it

    public static TabsLook Blocks { get; } = new(Pictures.IceBlock, 142, new(745, -160), new(1300, -160), [new(-74, 72), new(74, 72), new(-74, -72), new(74, -72)], static count =>
        For(count, 112) with { IsPlayed = true }) { Stand = true };

    public static TrayLook For(int count, float size)
    {
        var block = Rim * size;
        var places = TrayLook.Row(count, block + 25, y: 10 - block / 2);
        var picture = new Collage($"frost for {count} of {size}", new(Wide, 2 * block),
            [(Pictures.Frost, 0, 14, Wide), .. places.Select(place => ((Picture)Pictures.IceBlock, place.X, place.Y, block))]);
        return new(picture, Wide, new(0, 515), new(1700, 515), size, places) { Gone = new(0, 900), Noise = Effects.Shudder };
    }
}
