/*
 * Builds the look of a tray for a given count: one row of places positions both the drawn gondolas
 * and the spots for what they carry.
 */
namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>It comes from the peaks, with something good in each of its cabins.</summary>
static class CableCar
{
    const float Wide = 1440, Sag = 75, Cabin = 190, Size = 116, Apart = 196;
    static readonly Palette[] colours = [Palette.Red, Palette.Honey, Palette.Teal];

    public static TrayLook For(int count)
    {
        // A parabola, lowest in the middle: Y is -20 at X = 0 and would be 55 at the cable's ends,
        // X = ±720.
        Vector2[] cabins = [.. TrayLook.Row(count, Apart).Select(static place => place with { Y = Sag * 4 * place.X * place.X / (Wide * Wide) - 20 })];
        var picture = new Collage($"cable car for {count}", new(Wide, 330),
            [(Pictures.Cable, 0, 110, Wide), .. cabins.Select(static (place, i) =>
                ((Picture)Pictures.Gondola.Recoloured(Palette.Red, colours[i % colours.Length]), place.X, place.Y, Cabin))]);
        // Each spot lies 17 below its cabin's middle, so moving the cabins moves the spots too.
        return new(picture, Wide, new(0, 415), new(1700, 415), Size, [.. cabins.Select(static place => place - new Vector2(0, 17))])
            { Gone = new(0, 800), Noise = Effects.Squeak };
    }
}
