namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Doves carry an arch of roses over the cake. What there is to choose from hangs on it in golden medallions, and a bell leads to each kind.</summary>
static class Arch
{
    const float Radius = 345, Middle = -112.5f, Medallion = 162, Rose = 84;        // Middle: of the arc, seen from that of the picture
    static readonly Vector2 place = new(0, 202);

    public static TabsLook Bells { get; } = new(Pictures.Bell, 140, new(868, 0), new(868, 900), [new(0, 420), new(0, 240), new(0, 60), new(0, -120)],
        Over) { Noise = Effects.Chime };

    static TrayLook Over(int count)
    {
        var (arch, last) = (Pictures.RoseArch, count - 1);
        Vector2[] medallions = [.. Enumerable.Range(0, count).Select(i => On((float)i / last))], roses = [.. Enumerable.Range(0, last).Select(i => On((i + 0.5f) / last))];
        var picture = new Collage($"arch with {count}", arch.Size,
        [
            (arch, 0, 0, arch.Size.X),
            .. roses.Select(static place => (Pictures.Rose, place.X, place.Y, Rose)),
            .. medallions.Select(static place => (Pictures.Medallion, place.X, place.Y, Medallion)),
        ]);
        return new(picture, arch.Size.X, place, place + new Vector2(0, 800), Size: 112, medallions);
    }

    /// <param name="part">From its left end, 0, to its right one, 1.</param>
    static Vector2 On(float part)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 - part));
        return new(Radius * cos, Middle + Radius * sin);
    }
}
