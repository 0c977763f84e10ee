namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>What bees like best has room for all that there is to choose from.</summary>
static class Meadow
{
    /// <summary>Six of its cells have something else than honey in them.</summary>
    public static TrayLook Honeycomb { get; } = Comb();

    static TrayLook Comb()
    {
        const float wide = 150, row = 129;
        Vector2[] places = [.. Enumerable.Range(0, 6).Select(static i => new Vector2((i / 2 - 1) * wide + (i % 2 - 0.5f) * wide / 2, (0.5f - i % 2) * row))];
        var picture = new Collage("honeycomb", new(4.6f * wide, 3 * row + 2 * wide),
            [(Pictures.CombDrip, -40, -165, 74), (Pictures.CombDrip, 178, -150, 90), .. TrayLook.Row(4, wide, x: wide / 4, y: 1.5f * row).Concat(places)
                .Select(static place => (Pictures.CombCell, place.X, place.Y, wide))]);
        return new(picture, picture.Size.X, new(-40, 365), new(-40, 900), Size: 110, places) { Noise = Effects.Hum };
    }
}
