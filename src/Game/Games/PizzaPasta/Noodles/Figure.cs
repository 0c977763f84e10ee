namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What a burst vegetable draws in the sky with its slices: a flower, a star, a fish, a heart and a crown.</summary>
static class Figure
{
    public const int Slices = 15;
    const float Wide = 170;
    static readonly Vector2[] crown =
    [
        new(-0.9f, -0.6f), new(-0.45f, -0.6f), new(0, -0.6f), new(0.45f, -0.6f), new(0.9f, -0.6f), new(-0.95f, -0.1f), new(0.95f, -0.1f),
        new(-1, 0.45f), new(1, 0.45f), new(-0.5f, 0.05f), new(0.5f, 0.05f), new(0, 0.8f), new(-0.25f, 0.4f), new(0.25f, 0.4f), new(0, -0.1f),
    ];

    /// <param name="number">Of the figure: the first one, the second, and so on.</param>
    public static Vector2 Place(int number, int slice)
    {
        const int inner = 5;                         // of a flower
        var turn = MathF.Tau * slice / Slices;
        var (sin, cos) = MathF.SinCos(turn);
        return Wide * number switch
        {
            0 => slice < inner ? At(0.42f, MathF.Tau * slice / inner) : At(1, MathF.Tau * slice / (Slices - inner)),
            1 => At(slice % 3 == 0 ? 1.1f : 0.6f, turn),
            2 => new(1.1f * (cos - sin * sin / MathF.Sqrt(2)), 1.3f * sin * cos),
            3 => new(1.1f * sin * sin * sin, (13 * cos - 5 * MathF.Cos(2 * turn) - 2 * MathF.Cos(3 * turn) - MathF.Cos(4 * turn)) / 15),
            _ => crown[slice],
        };
    }

    static Vector2 At(float far, float turn) => far * new Vector2(MathF.Sin(turn), MathF.Cos(turn));
}
