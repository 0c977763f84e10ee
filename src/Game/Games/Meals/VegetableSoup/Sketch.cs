namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>Pipkin, as a frog draws him with one finger.</summary>
static class Sketch
{
    public static readonly Vector2[][] Smile =
    [
        Arc(-45, 0, 10, 12, 90, 450), Arc(45, 0, 10, 12, 90, 450), Arc(0, -35, 50, 32, 190, 350),
    ];
    public static readonly Vector2[][] Ears = [Arc(0, -25, 118, 98, 90, 450), Arc(-98, 62, 32, 32, 0, 230), Arc(98, 62, 32, 32, 180, -50)];
    public static readonly Vector2[][] Hat =
    [
        [new(-58, 62), new(-62, 100), .. Arc(-64, 122, 30, 26, 270, 70), .. Arc(0, 140, 46, 28, 170, 10), .. Arc(64, 122, 30, 26, 110, -90), new(62, 100), new(58, 62)],
    ];

    static Vector2[] Arc(float x, float y, float width, float height, float from, float to) =>
    [
        .. Enumerable.Range(0, 25).Select(i => float.Lerp(from, to, i / 24f) * (MathF.PI / 180))
            .Select(angle => new Vector2(x + width * MathF.Cos(angle), y + height * MathF.Sin(angle))),
    ];
}
