namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice in a cone, and what comes on it.</summary>
sealed class Cone : Edible
{
    public Cone(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -355, 200, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Vessels.GlassBack, 0, -230, 190, order: -1);
        Wafer = new(Flesh, 0, -80, 290);
        Ice = new(Flesh, 0, 62, order: 2);
        Sauce = new(Flesh, 0, 245, 190, order: 3);
        Sprinkles = new(Flesh, 0, 170, 190, order: 4);
        Candy = new(Flesh, -78, 120, 110, order: 5);
        Fruit = new(Flesh, 84, 108, 120, order: 5);
        _ = new Image(this, Vessels.GlassFront, 0, -230, 190, order: 4);
    }

    public Layer Wafer { get; }
    public SoftIce Ice { get; }
    public Layer Sauce { get; }
    public Layer Sprinkles { get; }
    public Layer Candy { get; }
    public Layer Fruit { get; }
    public override Vector2 Extent => new(150, 360);
}
