namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Whatever there is to choose from is frozen in blocks of ice.</summary>
static class Frost
{
    const float Rim = 1.3f;                          // how much larger a block is than what is in it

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
    public static TrayLook OnRink(int count) => Blocks(TrayLook.Row(count, 240), 160, new(-110, -425));

    /// <summary>The largest, one above the other: what is in them is a mould.</summary>
    public static TrayLook Stacked { get; } = Blocks([new(0, 148), new(0, -148)], 216, new(-690, -188));

    static TrayLook Blocks(Vector2[] places, float size, Vector2 open)
    {
        var block = Rim * size;
        var (wide, high) = (places[^1].X - places[0].X + block, places[0].Y - places[^1].Y + block);
        var picture = new Collage($"{places.Length} blocks of {size}", new(wide, high), [.. places.Select(place => ((Picture)Pictures.IceBlock, place.X, place.Y, block))]);
        return new(picture, wide, open, new(-1700, open.Y), size, places) { Noise = Effects.WhooshOut };
    }
}
