namespace Pipkin.Games.Desserts.Donut;

/// <summary>A day at the beach: kites show what there is to do. In the surf there are buckets, on a towel cream, and above them showers.</summary>
static class Beach
{
    const float Apart = 200;

    public static TabsLook Kites { get; } = new(Pictures.Kite, 170, new(865, 0), new(1150, 260), [new(0, 405), new(-25, 155), new(5, -95)], Wave) { Ticks = false };

    public static TrayLook Towel(int count) =>
        new(Pictures.Towel, 1160, new(-20, -446), new(-1700, -446), 150, TrayLook.Row(count, Apart, y: 20)) { Noise = Effects.Page };

    public static TrayLook Pipe(int count) =>
        new(Pictures.Pipe, 995, new(-20, 508), new(-20, 900), 205, TrayLook.Row(count, 210, y: -118)) { Noise = Effects.Lever };

    /// <summary>It brings what there is to choose from, each in a ripple of its own, and takes it back.</summary>
    public static TrayLook Wave(int count)
    {
        const float size = 140;
        var water = Pictures.Wave;
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Apart, i % 2 == 0 ? 8 : 24))];
        var picture = new Collage($"wave for {count}", water.Size, [(water, 0, 0, water.Size.X), .. places
            .Select(static place => (Pictures.Ripple, place.X, place.Y - 0.42f * size, 1.3f * size))]);
        return new(picture, water.Size.X, new(0, -465), new(0, -740), size, places) { Noise = Effects.Splash };
    }
}
