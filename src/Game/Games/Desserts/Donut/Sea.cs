namespace Pipkin.Games.Desserts.Donut;

/// <summary>A wave brings what there is to choose from, and takes it back. Kites show of which kinds.</summary>
static class Sea
{
    const float Size = 124, Apart = 200;

    public static TabsLook Kites { get; } = new(Pictures.Kite, 170, new(865, 0), new(1150, 260), [new(0, 405), new(-25, 155), new(5, -95)], Wave);

    /// <summary>Each thing stands in a ripple of its own.</summary>
    public static TrayLook Wave(int count)
    {
        var water = Pictures.Wave;
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Apart, i % 2 == 0 ? 8 : 24))];
        var picture = new Collage($"wave for {count}", water.Size, [(water, 0, 0, water.Size.X), .. places.Select(static place => (Pictures.Ripple, place.X, place.Y - 0.42f * Size, 1.3f * Size))]);
        return new(picture, water.Size.X, new(0, -475), new(0, -740), Size, places) { Noise = Effects.Splash };
    }
}
