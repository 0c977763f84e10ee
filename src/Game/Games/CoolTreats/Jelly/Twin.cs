/*
 * Holds the shapes a jelly can take, as SVG path data made of overlapping pieces. Outline.Ring
 * parses such a string, merges the pieces and walks once round the result, and Outline.Of looks
 * for the feet among the points with y above -1. So a shape has to stand on y = 0, and its pieces
 * have to hang together.
 */
namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>Somebody as a jelly: an outline, what is drawn on it, and the noise it makes.</summary>
/// <param name="Outline">Shapes that melt into one. They stand on y = 0, y runs down, and each goes clockwise.</param>
sealed record Twin(Drawing Features, Sound Noise, string Outline)
{
    /// <summary>How large that is.</summary>
    public float Face { get; private init; } = 1;

    const string Body = "M-205 0C-235 -110 -190 -190 -150 -230H150C190 -190 235 -110 205 0Z";
    /// <summary>
    /// Has to stay above the twins that use it: static fields get their values in the order of the
    /// text, and further down this would still be null, which joins as nothing.
    /// </summary>
    static readonly string head = Body + Oval(0, -310, 190, 165);

    public static readonly Twin Itself = new(Pictures.TwinPlain, Effects.Giggle,
        "M-205 0C-225 -150 -180 -330 -160 -420C-140 -520 140 -520 160 -420C180 -330 225 -150 205 0Z");
    public static readonly Twin Elephant = new(Pictures.TwinElephant, Effects.NoseTrumpet, head + Oval(-205, -340, 92, 132, 6) + Oval(205, -340, 92, 132, -6));
    /// <summary>
    /// The eleven curls have their centres 165 from (0, -325), the first at (0, -490). Neighbours
    /// are about 93 apart and 84 in radius, so they overlap, and the last oval, 160 in radius,
    /// fills the hole in the middle.
    /// </summary>
    public static readonly Twin Lion = new(Pictures.TwinLion, Effects.RudeTrumpet,
        Body + string.Concat(Enumerable.Range(0, 11).Select(static i => Vector2.Transform(new(0, -165), Matrix3x2.CreateRotation(i * MathF.Tau / 11)))
            .Select(static curl => Oval(MathF.Round(curl.X), MathF.Round(curl.Y) - 325, 84, 84))) + Oval(0, -325, 160, 160));
    /// <summary>Its neck is longer than all the others are high.</summary>
    public static readonly Twin Giraffe = new(Pictures.TwinGiraffe, Effects.Slurp,
        "M-205 0C-230 -80 -190 -130 -130 -150C-90 -165 -74 -190 -72 -240V-430H72V-240C74 -190 90 -165 130 -150C190 -130 230 -80 205 0Z"
        + Oval(0, -472, 132, 104) + Oval(-150, -520, 48, 27, 20) + Oval(150, -520, 48, 27, -20) + "M-64 -520V-620H-36V-520ZM36 -520V-620H64V-520Z"
        + Oval(-50, -622, 27, 27) + Oval(50, -622, 27, 27));
    public static readonly Twin Penguin = new(Pictures.TwinPenguin, Effects.Whistle,
        head + Oval(-212, -130, 34, 95, 25) + Oval(212, -130, 34, 95, -25) + "M-150 -390C-140 -560 140 -560 150 -390Z" + Oval(0, -555, 44, 44));
    public static readonly Twin Cat = new(Pictures.TwinCat, Effects.Twang, head + "M-182 -330L-165 -545L-30 -455ZM30 -455L165 -545L182 -330Z");
    public static readonly Twin Frog = new(Pictures.TwinFrog, Effects.Burp, Body + Oval(0, -270, 222, 135) + Oval(-105, -410, 72, 72) + Oval(105, -410, 72, 72));
    /// <summary>
    /// Two corners of each triangle lie inside the body or head, so that Simplify joins it on and
    /// leaves no separate contour.
    /// </summary>
    public static readonly Twin Fox = new(Pictures.TwinFox, Effects.Sniff,
        head + "M-185 -330L-195 -600L-20 -450ZM20 -450L195 -600L185 -330ZM-150 -190L-275 -230L-180 -340ZM180 -340L275 -230L150 -190Z");
    public static readonly Twin Pipkin = new(Pictures.TwinPipkin, Effects.Giggle,
        head + Oval(-165, -400, 50, 50) + Oval(165, -400, 50, 50)
        + "M-150 -400C-150 -470 -175 -490 -212 -465C-225 -600 -90 -650 0 -520C90 -650 225 -600 212 -465C175 -490 150 -470 150 -400Z"
        + Oval(-210, -455, 32, 32) + Oval(210, -455, 32, 32));
    public static readonly Twin Kiss = new(Pictures.TwinKiss, Effects.Slurp,
        "M-125 0C-190 -90 -280 -215 -272 -375C-260 -560 -55 -585 0 -455C55 -585 260 -560 272 -375C280 -215 190 -90 125 0Z");

    /// <summary>Nobody's: everybody bounces on it.</summary>
    public static readonly Twin Castle = new(Pictures.TwinPlain, Effects.Boing,
        "M-830 0C-880 -130 -850 -290 -790 -345C-700 -405 -560 -385 -500 -360C-400 -415 -240 -405 -180 -375C-90 -420 90 -420 180 -375" +
        "C240 -405 400 -415 500 -360C560 -385 700 -405 790 -345C850 -290 880 -130 830 0Z") { Face = 1.3f };

    /// <summary>
    /// Here width and height are radii, and turn is in degrees. It takes two half arcs, as SVG
    /// draws nothing for an arc that ends where it starts: Oval(0, -310, 190, 165) goes from (-190,
    /// -310) over the top to (190, -310) and back below.
    /// </summary>
    static string Oval(float x, float y, float width, float height, float turn = 0)
    {
        var side = Vector2.Transform(new(width, 0), Matrix3x2.CreateRotation(float.DegreesToRadians(turn)));
        // The last flag, 1, makes it clockwise with y down. Invariant keeps the decimal point in a
        // culture that writes a comma, which would break the path.
        var arc = FormattableString.Invariant($"A{width} {height} {turn} 1 1 ");
        return FormattableString.Invariant($"M{x - side.X} {y - side.Y}{arc}{x + side.X} {y + side.Y}{arc}{x - side.X} {y - side.Y}Z");
    }
}
