namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>An egg's paints, patterns, faces and stickers lie where its brothers and sisters lay: in an open box.</summary>
static class EggBox
{
    const float Cup = 136, Deep = 130, Lid = 90;
    static readonly Vector2 left = new(-660, -300);

    static readonly Picture egg = new Collage("egg in its cup", new(190, 350),
        (Interface.Shadow, 0, -165, 130), (Vessels.EggCupBack, 0, -90, 165), (Pantry.EggWhite, 0, 0, 150), (Vessels.EggCupFront, 0, -90, 165));

    /// <summary>One for each kind, in cups at the other side.</summary>
    public static TabsLook Eggs { get; } = new(egg, 176, new(580, -150), new(1250, -150), [new(-92, 0), new(86, 0)], Box);

    /// <summary>With two rows of cups.</summary>
    public static TrayLook Box(int count)
    {
        var row = (count + 1) / 2;
        Vector2[] cups = [.. Enumerable.Range(0, 2 * row).Select(i => new Vector2((i % row - (row - 1) / 2f) * Cup, (i < row ? Deep : 0) - (Deep + Lid) / 2))];
        var lid = row * Cup * Pictures.EggBoxLid.Size.Y / Pictures.EggBoxLid.Size.X;
        var picture = new Collage($"box for {count}", new(row * Cup + 60, 2 * Deep + Lid + 50),
            [(Interface.Shadow, 0, -Deep - Lid / 2 + 5, row * Cup + 60), (Pictures.EggBoxLid, 0, (2 * Deep - Lid + lid) / 2 - 5, row * Cup), .. cups
                .Select(static cup => (Pictures.EggBoxCup, cup.X, cup.Y, Cup + 4))]);
        return new(picture, picture.Size.X, left, left - new Vector2(800, 0), Size: 108, cups[..count]);
    }
}
