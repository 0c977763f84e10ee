namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>Pipkin, as a frog draws him with one finger.</summary>
static class Sketch
{
    public static readonly Vector2[][] Smile =
    [
        Arc(-40, -25, 8, 10, 90, 450), Arc(40, -25, 8, 10, 90, 450), Arc(0, -55, 45, 30, 190, 350),
    ];
    public static readonly Vector2[][] Ears = [Arc(0, -50, 108, 84, 130, 410), Arc(-92, 22, 28, 28, -20, 230), Arc(92, 22, 28, 28, 200, -50)];
    public static readonly Vector2[][] Hat =
    [
        [new(-62, 12), new(62, 12), new(62, 62), .. Arc(72, 92, 34, 30, -90, 100), .. Arc(0, 110, 46, 32, 20, 160), .. Arc(-72, 92, 34, 30, 80, 270), new(-62, 62), new(-62, 12)],
        [new(-62, 62), new(0, 62), new(62, 62)],
    ];

    static Vector2[] Arc(float x, float y, float width, float height, float from, float to) =>
    [
        .. Enumerable.Range(0, 25).Select(i => float.DegreesToRadians(float.Lerp(from, to, i / 24f)))
            .Select(angle => new Vector2(x + width * MathF.Cos(angle), y + height * MathF.Sin(angle))),
    ];
}
