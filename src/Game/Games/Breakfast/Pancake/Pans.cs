namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Whoever practises tossing has many pans. In each lies something to choose from, and small pancakes show of which kinds.</summary>
static class Pans
{
    const float Size = 112, Wide = 186;
    static readonly Palette[] colours = [Palette.Coral, Palette.Teal, Palette.Butter, Palette.Leaf];

    public static TabsLook Pancakes { get; } = new(Pictures.RoundPancake, 150, new(786, 0), new(1200, 0),
        [.. Enumerable.Range(0, 6).Select(static i => new Vector2(i % 2 == 0 ? -84 : 84, 330 - 172 * (i / 2)))], Of) { Icon = 96 };

    static TrayLook Of(int count)
    {
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * Wide, i % 2 == 0 ? 0 : 16))];
        var picture = new Collage($"{count} pans", new(count * Wide, 390),
            [.. places.Select(static (place, i) => (Pictures.HangingPan.Recoloured(Palette.Coral, colours[i % colours.Length]), place.X, place.Y + 45, Wide - 2))]);
        return new(picture, picture.Size.X, new(0, 425), new(0, 900), Size, places) { Noise = Effects.GlassRing };
    }
}
