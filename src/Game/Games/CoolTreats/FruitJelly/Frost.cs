namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Whatever there is to choose from is frozen in ice: in blocks on the rink, and in icicles.</summary>
static class Frost
{
    /// <summary>Four lie along the front, one for each kind. What is in that hangs from the roof in icicles, and a finger that runs along breaks one after the other.</summary>
    public static TabsLook AtFront { get; } =
        new(Pictures.IceBlock, 162, new(256, -392), new(256, -900), TrayLook.Row(4, 158), Icicles) { Icon = 114, Ticks = false };

    static TrayLook Icicles(int count)
    {
        var width = MathF.Min(205, 1010f / count);
        return TrayLook.Held(Pictures.TreatIcicle, width, count, y: 0.22f * width, size: 0.8f * width, open: new(415, 540 - 0.8f * width)) with
            { IsPlayed = true, Noise = Effects.GlassRing };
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
