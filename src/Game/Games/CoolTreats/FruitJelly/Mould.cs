namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>Stands on the table, plain until a shape is pressed into it, and what is poured into it becomes firm in its shape.</summary>
sealed class Mould : Thing
{
    const float Wide = 500, WideAbove = 900, Room = 560;
    readonly Image tray, hollow;
    readonly Thing lying;

    public Mould(Thing parent, float x, float y) : base(parent, x, y, order: 1)
    {
        (IsLoose, IsVisible) = (true, false);
        tray = new(this, Pictures.MouldTray, width: Wide);
        lying = new(this);
        hollow = new(lying, Pictures.HollowBear, width: Room) { IsVisible = false };
        Filling = new(lying, Sweets.JellyLiquidBearRed, 0, 0, Room, order: 1) { IsVisible = false, HasShadow = false };
        _ = new Shadow(this) { Foot = (0, -0.5f * tray.Height, 0.95f * Wide) };
        IsSeenFromAbove = false;
    }

    /// <summary>Then there is little but its hollow.</summary>
    public bool IsSeenFromAbove
    {
        set
        {
            (tray.Picture, tray.Width) = value ? (Pictures.MouldFromAbove, WideAbove) : (Pictures.MouldTray, Wide);
            (lying.Position, lying.Scale) = value ? (new Vector2(0, 40), new Vector2(1.08f, 0.9f)) : (new(0, 112), new(0.72f, 0.44f));
        }
    }

    public Food Filling { get; }
    public override Vector2 Extent => tray.Extent;

    public void Wear(Shape shape, Palette colour)
    {
        (hollow.Picture, hollow.IsVisible, Filling.Picture) = (shape.Hollow, true, shape.Liquid.Recoloured(Palette.Berry, colour));
        Filling.Looks = [shape.Firm.Recoloured(Palette.Berry, colour)];
    }
}
