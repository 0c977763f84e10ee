namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>What is met up here has room for all that there is to choose from.</summary>
static class Sky
{
    /// <summary>Room for six. The wind brings it, and takes it along.</summary>
    public static TrayLook Cloud { get; } =
        new(Pictures.Cloud, 640, new(-95, 390), new(-1400, 390), Size: 110,
            [.. TrayLook.Row(3, 145, x: -8, y: 56), .. TrayLook.Row(3, 160, x: -8, y: -66)]) { Gone = new(1400, 390), Sway = 0.7f, Noise = Effects.WhooshIn };

    /// <summary>They are the balloon's ballast, and hang over the edge of the basket.</summary>
    public static TrayLook Sandbags(int count) =>
        TrayLook.Held(Pictures.Sandbag, 150, count, y: -23, size: 105, new(-40, -440)) with { Shut = new(-40, -900), Gone = new(-40, -900), Noise = Effects.DropSoft };
}
