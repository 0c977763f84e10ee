namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Lies flat on the table, and what is poured into it becomes firm in its shape.</summary>
sealed class Mould : Thing
{
    const float Wide = 540, Flat = 0.42f;
    readonly Image rim, wall;

    public Mould(Thing parent, float x, float y) : base(parent, x, y, order: 1)
    {
        (IsLoose, IsVisible) = (true, false);
        var lying = new Thing(this) { Scale = new(1, Flat) };
        wall = new(lying, Sweets.JellyMouldBear, 0, -70, Wide, order: -1) { Tint = new(0xB0, 0xC8, 0xD8) };
        rim = new(lying, Sweets.JellyMouldBear, width: Wide);
        Filling = new(lying, Sweets.JellyLiquidBearRed, 0, 0, Wide, order: 1) { IsVisible = false, HasShadow = false };
        _ = new Shadow(this) { Foot = (0, -0.5f * Flat * Wide, 0.95f * Wide) };
    }

    public Food Filling { get; }
    public override Vector2 Extent => new Vector2(rim.Width, Flat * rim.Height) / 2;

    public void Wear(Shape shape, Palette colour)
    {
        (rim.Picture, wall.Picture, Filling.Picture) = (shape.Mould, shape.Mould, shape.Liquid.Recoloured(Palette.Berry, colour));
        Filling.Looks = [shape.Firm.Recoloured(Palette.Berry, colour)];
    }
}
