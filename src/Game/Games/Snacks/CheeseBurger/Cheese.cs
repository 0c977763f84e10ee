namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>A slice of cheese, seen from its edge. On something hot its corners droop, one after the other.</summary>
sealed class Cheese : Image
{
    static readonly (float X, float Size)[] places = [(-0.34f, 0.24f), (0.35f, 0.24f), (-0.06f, 0.33f), (0.165f, 0.15f)];
    readonly Thing[] corners;

    public Cheese(Thing on, Palette colour, float width) : base(on, Pictures.CheeseSlab.Recoloured(Palette.Honey, colour), width: width) =>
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
        for (var i = 0; i < corners.Length; i++)
        {
            Play(Effects.ButterPlop, speed: 1.3f - 0.15f * i);
            await corners[i].ScaleTo(1, 0.45f, ease: Ease.Back);
        }
    }
}
