namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Lies flat on the table, and what is poured into it becomes firm in its shape.</summary>
sealed class Mould : Thing
{
    const float Wide = 460, Flat = 0.58f;
    readonly Image rim;

    public Mould(Thing parent, float x, float y) : base(parent, x, y, order: 1)
    {
        (IsLoose, IsVisible) = (true, false);
        var lying = new Thing(this) { Scale = new(1, Flat) };
        rim = new(lying, Sweets.JellyMouldBear, width: Wide);
        Filling = new(lying, Sweets.JellyLiquidBearRed, 0, 0, Wide, order: 1) { IsVisible = false, HasShadow = false };
        _ = new Shadow(this) { Foot = (0, -0.45f * Flat * Wide, 1.05f * Wide) };
    }

    public Food Filling { get; }
    public override Vector2 Extent => new Vector2(rim.Width, Flat * rim.Height) / 2;

    public void Wear(Shape shape, Palette colour)
    {
        (rim.Picture, Filling.Picture) = (shape.Mould, shape.Liquid.Recoloured(Palette.Berry, colour));
        Filling.Looks = [shape.Firm.Recoloured(Palette.Berry, colour)];
    }
}
