namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>What one builds on a beach: castles of sandwiches. The first is toasted, with cheese on its roofs, and the second is for dessert.</summary>
static class Castles
{
    const float Ground = -440;
    // Each is a sandwich: where it stands, how wide it is, and how many layers lie between its slices.
    static readonly (float X, float Width, int Layers)[] towers = [(0, 350, 9), (-290, 310, 6), (290, 310, 6)];
    public static readonly Picture[] All =
    [
        Of(Pictures.CastleRoof, Vegetables.CherryTomato, Mains.LayerBread,
            Mains.LayerLettuce, Mains.LayerTomato, Mains.LayerCheese, Mains.LayerBread, Mains.LayerHam, Mains.LayerCucumber),
        Of(Pictures.CastleRoof.Recoloured(Palette.Butter, Palette.Pink), Sweets.Strawberry, Mains.LayerBread.Recoloured(Palette.Cream, Palette.Cocoa),
            Mains.LayerMayo, Mains.LayerSauce, Mains.LayerBread, Mains.LayerSauce.Recoloured(Palette.Red, Palette.Chocolate),
            Mains.LayerMayo.Recoloured(Palette.White, Palette.Pink)),
    ];

    static Picture Of(Picture roof, Picture top, Picture bread, params Picture[] layers)
    {
        List<(Picture, float, float, float)> parts = [];
        foreach (var (x, width, count) in towers)
        {
            var (thick, y) = (0.15f * width, Ground + 0.125f * width);
            parts.Add((bread, x, y, width));
            for (var i = 0; i < count; i++) parts.Add((layers[i % layers.Length], x, y += thick, 1.04f * width));
            parts.Add((bread, x, y += 1.1f * thick, width));
            parts.Add((roof, x, y + 0.4f * width, 1.1f * width));
            parts.Add((top, x, y + 0.8f * width, 0.28f * width));
        }
        return new Collage($"castle with {top.Name}", new(920, 920), [.. parts, (Mains.BreadSliceToasted, 0, Ground + 88, 190)]);
    }
}
