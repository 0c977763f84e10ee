namespace Pipkin.Kit;

/// <summary>What recipes ask for: how it stands on the table, how it gets out of its packet, and what becomes of it in a bowl.</summary>
public sealed partial record Ingredient(Picture Packet, float Width, Sound Name, Flow Flow)
{
    /// <summary>It fills its vessel as a liquid of this colour...</summary>
    public Palette? Colour { get; init; }
    /// <summary>... or lies in it, as wide as this part of the surface; without one it is drawn in register with the vessel.</summary>
    public (Picture? Picture, float Part) Heap { get; init; }
    /// <summary>What is left of its packet.</summary>
    public Picture? Emptied { get; init; }
}
