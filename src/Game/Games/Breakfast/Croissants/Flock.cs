namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Sheep jump past, as they do for whoever ought to sleep. What there is to choose from lies on their wool. Pillows show of which kinds.</summary>
static class Flock
{
    const float Size = 116, Sheep = 232, Apart = 205;

    public static TabsLook Pillows { get; } = new(Pictures.Pillow, 134, new(870, 0), new(1100, 0), [new(0, 360), new(0, 215), new(0, 70)], count => Of(count, x: -95));

    /// <param name="x">Between the hats.</param>
    public static TrayLook Of(int count, float x)
    {
        var places = TrayLook.Row(count, Apart).Select(static (place, i) => place with { Y = i % 2 == 0 ? -8 : 8 }).ToArray();
        var picture = new Collage($"{count} sheep", new(count * Apart + 40, 200), [.. places.Select(static place => (Pictures.Sheep, place.X, place.Y, Sheep))]);
        return new(picture, picture.Size.X, new(x, 432), new(x + 400, 900), Size, [.. places.Select(static place => place + new Vector2(17, 12))]) { Noise = Effects.Boing,
            Gone = new(x - 200, 900) };
    }
}
