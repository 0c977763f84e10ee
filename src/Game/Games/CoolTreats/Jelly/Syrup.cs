namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A syrup, and the colour of the jelly that it makes.</summary>
sealed record Syrup(Picture Bottle, Palette Colour)
{
    public static readonly Syrup[] All =
    [
        new(Pantry.SyrupStrawberryOpen, Palette.Berry), new(Pantry.SyrupMangoOpen, Palette.Orange),
        new(Pantry.SyrupKiwiOpen, Palette.Leaf), new(Pantry.SyrupBlueberryOpen, Palette.Plum),
    ];

    public Ingredient Ingredient => new(Bottle, 210, Voices.Syrup, Liquid.Thick(Colour)) { Colour = Colour };
}
