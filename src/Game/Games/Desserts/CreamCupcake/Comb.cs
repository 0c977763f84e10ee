namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Whatever there is to choose from lies on the hairdresser's comb.</summary>
static class Comb
{
    const float Wide = 1130, Tall = 222, High = 428;

    /// <summary>For so many things.</summary>
    public static TrayLook With(int count, float size) =>
        new(Pictures.Comb, MathF.Min(Wide, 280 + 150 * count), new(0, High), new(1700, High), size, TrayLook.Row(count, MathF.Min(190, 1010f / count), y: 16))
            { Height = Tall, Gone = new(0, 900), Noise = Effects.WhooshIn };

    /// <summary>The same on two short ones, at both sides of somebody's hair.</summary>
    public static TrayLook Parted(int count, float size)
    {
        const float wide = 480, aside = 530, apart = 136;
        var picture = new Collage("two combs", new(2 * aside + wide, Tall), (Pictures.ShortComb, -aside, 0, wide), (Pictures.ShortComb, aside, 0, wide));
        var places = Enumerable.Range(0, count).Select(i => (Side: 2 * i < count ? -1 : 1, Number: i % (count / 2))).ToArray();
        return new(picture, picture.Size.X, new(0, High), new(0, 900), size,
            [.. places.Select(place => new Vector2(aside * place.Side + apart * (place.Number - (count / 2 - 1) / 2f), 16))])
            { Height = Tall, Noise = Effects.WhooshIn };
    }
}
