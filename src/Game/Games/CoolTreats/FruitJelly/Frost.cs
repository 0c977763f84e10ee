namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>The cold creeps along the ceiling, and whatever there is to choose from is frozen in blocks of ice.</summary>
static class Frost
{
    const float Wide = 800, Rim = 1.3f;             // how much larger a block is than what is in it

    /// <summary>Four lie along the front, one for each kind. What is in that slides out over the ice, where a finger pushes one after the other.</summary>
    public static TabsLook AtFront { get; } =
        new(Pictures.IceBlock, 170, new(262, -408), new(262, -900), TrayLook.Row(4, 172), Floes) { Icon = 112, Ticks = false };

    static TrayLook Floes(int count)
    {
        const float widest = 980;
        var size = MathF.Min(150, widest / count / Rim);
        var apart = Rim * size;
        var places = TrayLook.Row(count, apart);
        var picture = new Collage($"floes for {count}", new(count * apart, apart), [.. places.Select(place => ((Picture)Pictures.IceBlock, place.X, 0, apart))]);
        return new(picture, count * apart, new(430, -215), new(265, 0), size, places) { Grows = true, IsPlayed = true, Noise = Effects.WhooshOut };
    }

    /// <summary>Large ones have slid over the rink, and lie before the hole.</summary>
    public static TrayLook OnRink(int count)
    {
        const float size = 160, block = Rim * size, apart = block + 32;
        var places = TrayLook.Row(count, apart);
        var picture = new Collage($"blocks for {count}", new(count * apart, block), [.. places.Select(static place => ((Picture)Pictures.IceBlock, place.X, 0, block))]);
        return new(picture, count * apart, new(-110, -425), new(-1700, -425), size, places) { Noise = Effects.WhooshOut };
    }

    /// <summary>They hang beside the family, and hide nobody.</summary>
    public static TrayLook For(int count, float size)
    {
        const float side = 495;
        var block = Rim * size;
        var places = TrayLook.Row(count, block + 25, y: 10 - block / 2);
        var picture = new Collage($"frost for {count} of {size}", new(Wide, 2 * block),
            [(Pictures.Frost, 0, 14, Wide), .. places.Select(place => ((Picture)Pictures.IceBlock, place.X, place.Y, block))]);
        return new(picture, Wide, new(side, 515), new(1700, 515), size, places) { Gone = new(side, 900), Noise = Effects.Shudder };
    }
}
