namespace Pipkin.Games.Desserts.CreamCupcake;

/// <summary>What a cupcake wears on its head: a perm, a set of curlers or a clip.</summary>
/// <param name="Order">One kind replaces the other of the same order.</param>
/// <param name="Size">Units that each part of it may fill.</param>
/// <param name="Places">Seen from the middle of who wears it.</param>
public sealed record Hairdo(Picture Look, int Order, float Size, params (float X, float Y)[] Places)
{
    /// <summary>The clip sticks behind the perm, and the curlers lie on it.</summary>
    public const int Hindmost = 5, Foremost = 7;

    /// <summary>Of the perms, one by one.</summary>
    public static readonly Palette[] Dyes = [Palette.White, Palette.Pink, Palette.Sky];
    public static readonly Hairdo[] Perms = [.. new[] { Sweets.CupcakeCreamWhite, Sweets.CupcakeCreamPink, Sweets.CupcakeCreamBlue }
        .Select(static look => new Hairdo(look, 6, 460, (0, 0)))];
    public static readonly Hairdo[] Curlers = [.. new[] { Sweets.CandyGumdropRed, Sweets.CandyHeartPurple, Sweets.CandyStarYellow, Sweets.CandyButtonGreen }
        .Select(static look => new Hairdo(look, Foremost, 80, (-86, 38), (88, 34), (-46, 112), (50, 106), (0, 54)))];
    public static readonly Hairdo[] Clips = [.. new[] { Sweets.CandyLollipop, Sweets.WaferRoll, Sweets.CandyCane, Sweets.Cherry }
        .Select(static look => new Hairdo(look, Hindmost, 180, (6, 244)))];

    public IEnumerable<(Picture Picture, float X, float Y, float Width)> Parts => Places.Select(place => (Look, place.X, place.Y, Look.WidthIn(Size)));
}
