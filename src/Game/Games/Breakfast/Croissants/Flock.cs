namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>Sheep come past, as they do for whoever ought to sleep. What there is to choose from lies on their wool. Pillows at the foot of it all show of which kinds.</summary>
static class Flock
{
    const float Size = 116, Sheep = 232, Apart = 205;

    public static TabsLook Pillows { get; } = new(Pictures.Pillow, 150, new(0, -448), new(0, -900), TrayLook.Row(3, 190), Round);

    /// <summary>In the air, between the hats.</summary>
    public static TrayLook Jumping(int count)
    {
        Vector2[] places = [.. TrayLook.Row(count, Apart).Select(static (place, i) => place with { Y = i % 2 == 0 ? -8 : 8 })];
        return Flocking("jumping", new(count * Apart + 40, 200), places, new(50, 432), new(450, 900), new(-150, 900));
    }

    /// <summary>Round the plate, as if there were grass on it.</summary>
    static TrayLook Round(int count) =>
        Flocking("grazing", new(1700, 680), [.. new Vector2[] { new(-735, 20), new(625, 40), new(-690, -205), new(425, -195), new(-190, 225) }.Take(count)],
            new(0, -200), new(1900, -200), new(-1900, -200));

    static TrayLook Flocking(string name, Vector2 size, Vector2[] places, Vector2 open, Vector2 shut, Vector2 gone) =>
        new(new Collage($"{places.Length} sheep {name}", size, [.. places.Select(static place => (Pictures.Sheep, place.X, place.Y, Sheep))]), size.X, open, shut, Size,
            [.. places.Select(static place => place + new Vector2(17, 12))]) { Noise = Effects.Boing, Gone = gone };
}
