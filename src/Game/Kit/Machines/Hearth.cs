namespace Pipkin.Kit;

/// <summary>How a stove is built, cold and glowing: in register.</summary>
public sealed record Hearth(Picture Cold, Picture Glowing)
{
    public Picture Knob { get; init; } = Appliances.StoveKnob;
    /// <summary>How far the knob is turned while it burns: a button isn't.</summary>
    public float On { get; init; } = -90;
    /// <summary>Gas burns blue, and wood doesn't.</summary>
    public Palette Fire { get; init; } = Palette.Sky;
}

/// <summary>What is cooked on, room by room.</summary>
static class Hearths
{
    static readonly Hearth kitchen = new(Appliances.StoveOff, Appliances.StoveGlowing);
    static readonly Dictionary<Picture, Hearth> places = new (Hearth Hearth, Picture[] Places)[]
    {
        (Painted(Palette.Coral), [Backgrounds.KitchenPeach]),
        (Painted(Palette.Plum), [Backgrounds.KitchenLilac]),
    }.SelectMany(static hearth => hearth.Places.Select(place => (place, hearth.Hearth))).ToDictionary();

    static Hearth Painted(Palette colour) => new(Stove.Look(colour), Appliances.StoveGlowing.Recoloured(Palette.Teal, colour));

    extension(Picture place)
    {
        public Hearth Hearth => places.GetValueOrDefault(place, kitchen);
    }
}
