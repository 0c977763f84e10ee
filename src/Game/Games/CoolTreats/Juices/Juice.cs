namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>What goes into the machine, and the colour that comes out.</summary>
public sealed record Juice(Picture Whole, Palette Colour);
