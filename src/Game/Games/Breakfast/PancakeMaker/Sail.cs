/*
 * Builds the look of a tray from the number of choices, which sets the arm's length and its
 * middle.
 */
namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>A sail of the windmill swings down with what there is to choose from.</summary>
static class Sail
{
    const float Size = 124, Pane = 158, Beam = 508, Hub = 1100, Raised = 33;

    public static TrayLook Of(int count)
    {
        var tip = -count * Pane / 2 - 130;
        var middle = (tip + Hub) / 2;
        var places = TrayLook.Row(count, Pane, -middle - 90, -Pane / 2 - 8);
        var picture = new Collage($"sail for {count}", new(Hub - tip, 2 * Pane + 40),
            [.. places.Select(static place => (Pictures.Sail, place.X, place.Y, Pane + 8)), (Pictures.SailArm, (1800 - Hub + tip) / 2, 0, 1800)]);
        // The raised place is the middle turned by 33 degrees round the hub, so both lie equally
        // far from it: with four choices, (327, 508) becomes about (452, 929).
        var (sine, cosine) = MathF.SinCos(Raised * MathF.PI / 180);
        return new(picture, picture.Size.X, new(middle, Beam), new(Hub - (Hub - middle) * cosine, Beam + (Hub - middle) * sine), Size, places) { Noise = Effects.Lever,
            Swing = -Raised };
    }
}
