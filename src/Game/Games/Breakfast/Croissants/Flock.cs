namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Sheep come past, as they do for whoever ought to sleep. What there is to choose from lies on their wool. Pillows beside the bed show of which kinds.</summary>
static class Flock
{
    const float Size = 116, Sheep = 232, Apart = 205;

    public static TabsLook Pillows { get; } = new(Pictures.Pillow, 150, new(862, 0), new(1200, 0), [new(0, 190), new(0, 20), new(0, -150)], Waiting);

    /// <summary>In the air, between the hats.</summary>
    public static TrayLook Jumping(int count)
    {
        Vector2[] places = [.. TrayLook.Row(count, Apart).Select(static (place, i) => place with { Y = i % 2 == 0 ? -8 : 8 })];
        return Flocking("jumping", new(count * Apart + 40, 200), places, new(50, 432), new(450, 900), new(-150, 900));
    }

    /// <summary>At the foot of the bed.</summary>
    static TrayLook Waiting(int count) =>
        Flocking("waiting", new(count * Sheep + 40, 200), TrayLook.Row(count, Sheep + 8), new(-70, -418), new(1900, -418), new(-1900, -418));

    static TrayLook Flocking(string name, Vector2 size, Vector2[] places, Vector2 open, Vector2 shut, Vector2 gone) =>
        new(new Collage($"{places.Length} sheep {name}", size, [.. places.Select(static place => (Pictures.Sheep, place.X, place.Y, Sheep))]), size.X, open, shut, Size,
            [.. places.Select(static place => place + new Vector2(17, 12))]) { Noise = Effects.Boing, Gone = gone };
}
