/*
 * Describes tabs shaped like bubbles, and hands them Of, which builds from a number of choices
 * both the tray's picture and the places that match it.
 */
namespace Pipkin.Games.Breakfast.FunnyBreakfast;

/// <summary>The rabbit dreams of what there is to choose from.</summary>
static class Dream
{
    const float Size = 135, Bubble = 206;
    static readonly Vector2 open = new(0, 405), nose = new(575, 95);

    public static TabsLook Bubbles { get; } = new(Interface.Bubble, 165, new(845, 0), new(1100, 0), [new(0, 345), new(20, 180)], Of);

    static TrayLook Of(int count)
    {
        // The row is centred on zero in steps of 198, less than a bubble's 206, so neighbours
        // overlap slightly: three lie at (-198, 14), (0, -10) and (198, 14).
        Vector2[] places = [.. Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * 198, i % 2 == 0 ? 14 : -10))];
        var picture = new Collage($"dream of {count}", new(960, 420),
            [.. places.Select(static place => (Interface.Bubble, place.X, place.Y, Bubble)), (Interface.Bubble, 384, -126, 56), (Interface.Bubble, 402, -182, 38)]);
        return new(picture, picture.Size.X, open, nose, Size, places) { Noise = Effects.Bubble, Grows = true, Sway = 0.8f };
    }
}
