namespace Pipkin.Kit;

/// <summary>What was cut lies together in its bowl, and is seen there as it will be on the dish.</summary>
public static class Heaps
{
    // From the back to the front.
    static readonly (float X, float Y)[] places = [(0, 118), (-84, 42), (84, 46), (-134, -56), (134, -52), (0, -60)];

    /// <summary>Some of these slices in a heap.</summary>
    public static Picture Heaped(this Picture slice) =>
        new Collage($"heap of {slice.Name}", new(440, 440), [.. places.Select(place => (slice, place.X, place.Y, 172f))]);
}
