namespace Pipkin.Games.Snacks.Waffles;

/// <summary>They are looking for a pond, too, and carry their lily pads with them: on these lies what there is to choose from. Water lilies show of which kinds.</summary>
static class Dragonflies
{
    const float Size = 122, Wide = 202;

    public static TabsLook Lilies { get; } = new(Pictures.WaterLily, 142, new(872, 0), new(1100, 0), [.. Enumerable.Range(0, 5).Select(static i => new Vector2(0, 400 - 146 * i))],
        Of);

    static TrayLook Of(int count)
    {
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Wide, i % 2 == 0 ? 48 : 66))];
        var picture = new Collage($"{count} dragonflies", new(count * Wide, 200), [.. places.Select(static place => (Pictures.Dragonfly, place.X, place.Y - 86, Wide))]);
        return new(picture, picture.Size.X, new(-40, 400), new(440, 900), Size, places) { Noise = Effects.Hum, Gone = new(-160, 900), Sway = 0.9f };
    }
}
