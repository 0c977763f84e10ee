namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Whatever there is to choose from lies on the hairdresser's comb.</summary>
static class Comb
{
    const float Wide = 1130, Tall = 222, High = 428;

    /// <summary>For so many things.</summary>
    public static TrayLook With(int count, float size) =>
        new(Pictures.Comb, MathF.Min(Wide, 280 + 150 * count), new(0, High), new(1700, High), size, TrayLook.Row(count, MathF.Min(190, 1010f / count), y: 16))
            { Height = Tall, Gone = new(0, 900), Noise = Effects.WhooshIn };
}
