namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>Whatever there is to choose from lies on the hairdresser's comb.</summary>
static class Comb
{
    const float Wide = 1130, High = 428;

    /// <summary>For so many things.</summary>
    public static TrayLook With(int count, float size = 112) =>
        new(Pictures.Comb, Wide, new(0, High), new(1700, High), size, TrayLook.Row(count, MathF.Min(230, 1010f / count), y: 16)) { Gone = new(0, 900), Noise = Effects.WhooshIn };
}
