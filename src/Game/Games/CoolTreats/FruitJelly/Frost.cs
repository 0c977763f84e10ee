namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Whatever there is to choose from is frozen in blocks of ice.</summary>
static class Frost
{
    /// <summary>Four lie along the front, one for each kind. What is in that slides out over the ice, where a finger pushes one after the other.</summary>
    public static TabsLook AtFront { get; } =
        new(Pictures.IceBlock, 170, new(262, -408), new(262, -900), TrayLook.Row(4, 172), Floes) { Icon = 112, Ticks = false };

    static TrayLook Floes(int count)
    {
        const float widest = 990, rim = 1.12f;       // hardly any ice round it: it has to be seen
        var size = MathF.Min(185, widest / count / rim);
        var apart = rim * size;
        var places = TrayLook.Row(count, apart);
        var picture = new Collage($"floes for {count}", new(count * apart, apart), [.. places.Select(place => ((Picture)Pictures.IceBlock, place.X, 0, apart))]);
        return new(picture, count * apart, new(430, -215), new(265, 0), size, places) { Grows = true, IsPlayed = true, Noise = Effects.WhooshOut };
    }

    /// <summary>Large ones have slid over the rink, and lie before the hole.</summary>
    public static TrayLook OnRink(int count)
    {
        const float size = 160, block = 1.3f * size, apart = block + 32;
        var places = TrayLook.Row(count, apart);
        var picture = new Collage($"blocks for {count}", new(count * apart, block), [.. places.Select(static place => ((Picture)Pictures.IceBlock, place.X, 0, block))]);
        return new(picture, count * apart, new(-110, -425), new(-1700, -425), size, places) { Noise = Effects.WhooshOut };
    }
}
