namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Soft ice in a cone, and what comes on it.</summary>
sealed class Cone : Edible
{
    /// <summary>From the front of the counter up to the lamps, and where its middle is then.</summary>
    public const float Large = 1.27f, Standing = -35;

    const float Foot = 355;                          // below its middle
    static readonly Palette[] more = [Palette.Teal, Palette.Pink, Palette.Vanilla, Palette.Cocoa];
    int refills;

    public Cone(Thing parent) : base(parent)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Shadow, 0, -355, 200, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Vessels.EggCupBack, 0, -245, 220, order: -1);
        Wafer = new(Flesh, 0, -150, 340);
        Ice = new(Flesh, 0, 20, order: 2) { Scale = new(1.18f) };
        Sauce = new(Flesh, 0, 239, 227, order: 3);
        Sprinkles = new(Flesh, 0, 148, 225, order: 4);
        Sweets = new(Flesh, 84, (-104, 32), (104, 28), (0, 10), (-54, 104), (56, 98), (0, 172), (34, 240)) { KeepsToPlaces = true };
        _ = new Image(this, Vessels.EggCupFront, 0, -245, 220, order: 4);
    }

    /// <summary>Of this size, it stands where it always stands.</summary>
    public static float HeightAt(float size) => Standing - Foot * (Large - size);

    public Layer Wafer { get; }
    public SoftIce Ice { get; }
    public Layer Sauce { get; }
    public Layer Sprinkles { get; }
    /// <summary>Fruit, too.</summary>
    public Garnish Sweets { get; }
    /// <summary>How high it stands.</summary>
    public float Tip => 400;

    /// <summary>Only the cup is left? There is more, of another flavour.</summary>
    protected override void Licked()
    {
        Heal();
        Ice.Colour = more[refills++ % more.Length];
        Alongside(Ice.Curl());
    }

    public override Vector2 Extent => new(150, 360);
}
