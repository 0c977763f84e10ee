namespace Pipkin.Kit;

/// <summary>How a stove is built, cold and glowing: in register.</summary>
public sealed record Hearth(Picture Cold, Picture Glowing)
{
    public Picture Knob { get; init; } = Appliances.StoveKnob;
    /// <summary>Where that sits, from the middle of the stove as drawn, and how wide it is.</summary>
    public (float X, float Y, float Width) Seat { get; init; } = (0, -110, 170);
    /// <summary>How far the knob is turned while it burns: a button isn't.</summary>
    public float On { get; init; } = -90;
    /// <summary>Gas burns blue, and wood doesn't.</summary>
    public Palette Fire { get; init; } = Palette.Sky;
    /// <summary>Behind the pan and before it.</summary>
    public (Drawing Back, Drawing Front) Flames { get; init; } = (Appliances.StoveFlamesBack, Appliances.StoveFlamesFront);
    /// <summary>What the hand does to light it, and to put it out, if not press its knob.</summary>
    public Func<Stove, Invitation<Thing>>? Lit { get; init; }
    public Func<Stove, Invitation<Thing>>? PutOut { get; init; }

    public static readonly Hearth Gas = new(Appliances.StoveOff, Appliances.StoveGlowing);
    public static readonly Hearth Blossom = new(Appliances.StoveBlossom, Appliances.StoveBlossomGlowing);
    public static readonly Hearth Drum = Wood(Appliances.StoveDrum, Appliances.StoveDrumGlowing);

    internal static Hearth Wood(Picture cold, Picture glowing) => new(cold, glowing) { Fire = Palette.Orange };
}
