namespace Pipkin.Games.Desserts.Donut;

/// <summary>Out at sea: swimming rings show what there is to do, and a wave washes it in.</summary>
static class Beach
{
    const float Apart = 200;

    public static TabsLook Rings { get; } =
        new(Pictures.SwimRing, 185, new(0, 430), new(0, 760), TrayLook.Row(3, 215), Wave) { Icon = 78, Ticks = false };

    /// <summary>It brings what there is to choose from, each in a ripple of its own, and takes it back.</summary>
    public static TrayLook Wave(int count)
    {
        const float size = 140;
        var water = Pictures.Wave;
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Apart, i % 2 == 0 ? 8 : 24))];
        var picture = new Collage($"wave for {count}", water.Size, [(water, 0, 0, water.Size.X), .. places
            .Select(static place => (Pictures.Ripple, place.X, place.Y - 0.42f * size, 1.3f * size))]);
        return new(picture, water.Size.X, new(0, -425), new(0, -740), size, places) { Noise = Effects.Splash };
    }
}
