namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// A slice of cheese, wider than all else, and seen from its edge. On something hot its corners droop, one after the other, and the more lies on it, the longer they get.
/// </summary>
sealed class Cheese : Image
{
    const float Wide = 1.11f;                        // parts of the burger's width
    static readonly (float X, float Size)[] places = [(-0.3f, 0.3f), (0.32f, 0.29f), (-0.03f, 0.4f), (0.17f, 0.2f)];
    readonly Thing[] corners;
    int drooped;
    float length = 1;

    public Cheese(Thing on, Palette colour, float width) : base(on, Pictures.CheeseSlab.Recoloured(Palette.Honey, colour), width: Wide * width) =>
        corners = [.. places.Select(place => Corner(place.X * width, place.Size * width, Pictures.CheeseCorner.Recoloured(Palette.Honey, colour)))];

    Thing Corner(float x, float size, Picture look)
    {
        var edge = new Thing(this, x, 0.1f * Height, order: 1) { Scale = new(1, 0) };
        var corner = new Image(edge, look, width: size);
        corner.Position = new(0, -corner.Height / 2);
        return edge;
    }

    public async Task Droop()
    {
        while (drooped < corners.Length)
        {
            Play(Effects.ButterPlop, speed: 1.3f - 0.15f * drooped);
            corners[drooped++].ScaleTo(new Vector2(1, length), 0.45f, ease: Ease.Back);
            await After(0.4f);
        }
    }

    /// <summary>One more layer lies on it.</summary>
    public void Sag()
    {
        length += 0.14f;
        foreach (var corner in corners[..drooped]) corner.ScaleTo(new Vector2(1, length), 0.5f, ease: Ease.Back);
    }
}
