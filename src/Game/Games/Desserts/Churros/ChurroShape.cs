namespace Pipkin.Games.Desserts.Churros;

/// <summary>What a churro can be squeezed into. Its line is how the bag is led, in parts of the picture's width from its middle.</summary>
/// <param name="Key">As the stored values call it.</param>
sealed record ChurroShape(string Key, Sound Name, Picture Raw, Picture Golden, Picture Sugared, Drawing Sauce, Vector2[] Line)
{
    public static readonly ChurroShape[] All =
    [
        new("RoundChurros", Voices.Circle, Sweets.ChurroRoundRaw, Sweets.ChurroRoundGolden, Sweets.ChurroRoundSugared, Pictures.SauceRound, Arc(90, 450)),
        new("StraightChurros", Voices.TwoSticks, Two(Sweets.ChurroStraightRaw), Two(Sweets.ChurroStraightGolden), Two(Sweets.ChurroStraightSugared), Pictures.SauceSticks,
            [new(-0.25f, 0.5f), new(-0.25f, -0.5f), new(0.25f, -0.5f), new(0.25f, 0.5f)]),
        new("HeartChurros", Voices.Heart, Sweets.ChurroHeartRaw, Sweets.ChurroHeartGolden, Sweets.ChurroHeartSugared, Pictures.SauceHeart,
        [
            new(0, -0.36f), new(-0.14f, -0.25f), new(-0.25f, -0.14f), new(-0.33f, -0.02f), new(-0.35f, 0.12f), new(-0.31f, 0.23f), new(-0.21f, 0.29f),
            new(-0.1f, 0.28f), new(0, 0.17f), new(0.1f, 0.28f), new(0.21f, 0.29f), new(0.31f, 0.23f), new(0.35f, 0.12f), new(0.33f, -0.02f),
            new(0.25f, -0.14f), new(0.14f, -0.25f), new(0, -0.36f),
        ]),
        new("U_ShapedChurros", Voices.Horseshoe, Pictures.ChurroUGolden.Recoloured(Palette.Crust, Palette.Cream), Pictures.ChurroUGolden, Pictures.ChurroUSugared,
            Pictures.SauceHorseshoe,
            [new(-0.35f, 0.37f), .. Arc(180, 360), new(0.35f, 0.37f)]),
    ];

    /// <summary>Where the bag is when this part of it is squeezed out.</summary>
    public Vector2 At(float part)
    {
        var way = part * (Line.Length - 1);
        var next = Math.Min((int)way + 1, Line.Length - 1);
        return Vector2.Lerp(Line[next - 1], Line[next], way - (next - 1));
    }

    /// <summary>Sauce that runs all along it.</summary>
    public Squiggle Sauced(Sauce sauce) => new(Sauce.Recoloured(Palette.Red, sauce.Colour), Line, 0.24f);

    /// <summary>One stick alone would be gone in a bite.</summary>
    static Collage Two(Picture stick) => new($"two {stick.Name}", new(400, 440), (stick, -100, 0, 190), (stick, 100, 0, 190));

    static Vector2[] Arc(int from, int to) => [.. Enumerable.Range(0, 17)
        .Select(i => float.DegreesToRadians(float.Lerp(from, to, i / 16f)))
        .Select(angle => 0.35f * new Vector2(MathF.Cos(angle), MathF.Sin(angle)))];
}
