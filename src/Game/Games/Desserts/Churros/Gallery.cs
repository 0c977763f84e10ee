namespace Pipkin.Games.Desserts.Churros;

/// <summary>What there is to choose from rides in the gondolas of a big wheel, and castanets lead from kind to kind.</summary>
static class BigWheel
{
    const float Wide = 560, Gondola = 168;
    static readonly Vector2 hub = new(-35, 215);

    public static TabsLook Castanets { get; } = new(Pictures.Castanet, 150, new(868, 0), new(1150, 0), [new(0, 425), new(-20, 255), new(10, 85), new(-15, -85)],
        Of) { Noise = Effects.Castanet };

    /// <summary>With a gondola for each thing, out of which it is shot.</summary>
    static TrayLook Of(int count)
    {
        const float radius = 222;
        var first = MathF.PI / 2 - (count % 2 == 0 ? MathF.PI / count : 0);      // nothing hangs into the chocolate
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => first - i * MathF.Tau / count)
            .Select(static angle => radius * new Vector2(MathF.Cos(angle), MathF.Sin(angle)))];
        var picture = new Collage($"wheel for {count}", new(2 * radius + Gondola, 2 * radius + 190),
            [(Pictures.WheelStand, 0, -10, Wide), (Pictures.Wheel, 0, 0, Wide), .. places.Select(static place => (Pictures.Gondola, place.X, place.Y, Gondola))]);
        return new(picture, picture.Size.X, hub, hub + new Vector2(0, 900), Size: 112, places) { Sway = 5, Elastic = Palette.Pink };
    }
}
