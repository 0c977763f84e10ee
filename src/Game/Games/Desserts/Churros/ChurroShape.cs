namespace Pipkin.Games.Desserts.Churros;

/// <summary>What a churro can be squeezed into. Its line is how the bag is led, in parts of the picture's width from its middle.</summary>
/// <param name="Key">As the stored values call it.</param>
sealed record ChurroShape(string Key, Sound Name, Drawing Golden, Drawing Sugar, Drawing Sauce, Vector2[] Line)
{
    public static readonly ChurroShape[] All =
    [
        new("U_ShapedChurros", Voices.Horseshoe, Pictures.Horseshoe, Pictures.SugarHorseshoe, Pictures.SauceHorseshoe,
            [new(-0.32f, 0.32f), .. Arc(180, 360), new(0.32f, 0.32f)]) { Upright = 180 },
        new("StraightChurros", Voices.TwoSticks, Pictures.Sticks, Pictures.SugarSticks, Pictures.SauceSticks,
            [new(-0.25f, 0.37f), new(-0.25f, -0.37f), new(0.25f, -0.37f), new(0.25f, 0.37f)]),
        new("RoundChurros", Voices.Circle, Pictures.Ring, Pictures.SugarRing, Pictures.SauceRing, Arc(90, 450)),
        new("HeartChurros", Voices.Heart, Sweets.ChurroHeartGolden, Pictures.SugarHeart, Pictures.SauceHeart,
        [
            new(0, -0.34f), new(-0.14f, -0.23f), new(-0.25f, -0.12f), new(-0.32f, 0), new(-0.33f, 0.12f), new(-0.29f, 0.22f), new(-0.2f, 0.27f),
            new(-0.09f, 0.26f), new(0, 0.16f), new(0.09f, 0.26f), new(0.2f, 0.27f), new(0.29f, 0.22f), new(0.33f, 0.12f), new(0.32f, 0),
            new(0.25f, -0.12f), new(0.14f, -0.23f), new(0, -0.34f),
        ]),
    ];

    public Picture Raw { get; } = Golden.Recoloured(Palette.Crust, Palette.Cream);
    public Picture Sugared { get; } = new Collage("sugared churro", Golden, Sugar);

    /// <summary>How far it is turned where it stands upright: a horseshoe like a bridge, as it would be a letter else.</summary>
    public float Upright { get; init; }

    /// <summary>All along the middle of its dough.</summary>
    public Vector2[] Middle => field ??= [.. Enumerable.Range(0, 33).Select(i => At(i / 32f))];

    /// <summary>Where the bag is when this part of it is squeezed out.</summary>
    public Vector2 At(float part)
    {
        var way = part * (Line.Length - 1);
        var next = Math.Min((int)way + 1, Line.Length - 1);
        return Vector2.Lerp(Line[next - 1], Line[next], way - (next - 1));
    }

    /// <summary>Sauce that runs all along it.</summary>
    public Picture Sauced(Sauce sauce) => Sauce.Recoloured(Palette.Red, sauce.Colour);

    static Vector2[] Arc(int from, int to) => [.. Enumerable.Range(0, 17)
        .Select(i => float.DegreesToRadians(float.Lerp(from, to, i / 16f)))
        .Select(angle => 0.33f * new Vector2(MathF.Cos(angle), MathF.Sin(angle)))];
}
