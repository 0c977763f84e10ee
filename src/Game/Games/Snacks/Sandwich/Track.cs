namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Out of a bowl of sauce and across the bread. All four make a flower.</summary>
/// <param name="Way">Where the feet are, from 0 to 1 of the way.</param>
sealed record Track(Picture Bowl, Palette Sauce, int Steps, Func<float, Vector2> Way)
{
    static readonly Vector2 heart = new(0, 78);

    public static readonly Track[] Flower =
    [
        new(Pantry.KetchupBowl, Palette.Red, 38, static part => Round(part, 112 + 88 * MathF.Pow(MathF.Abs(MathF.Cos(2.5f * MathF.Tau * part)), 0.8f))),
        new(Pantry.MustardBowl, Palette.Honey, 7, static part => Round(1.6f * part, 30 * part)),
        new(Pantry.MayonnaiseBowl, Palette.White, 12, static part => Round(part, 76)),
        new(Pantry.GreenSauceBowl, Palette.Lettuce, 32, static part => new(250 * MathF.Sin(MathF.Tau * part), -188 + 58 * MathF.Sin(2 * MathF.Tau * part))),
    ];

    static Vector2 Round(float part, float far) => heart + far * new Vector2(MathF.Sin(MathF.Tau * part), MathF.Cos(MathF.Tau * part));
}
