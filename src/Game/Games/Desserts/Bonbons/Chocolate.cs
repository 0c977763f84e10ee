namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>A kind of chocolate: its bar, and the colour of all that is made of it.</summary>
public sealed record Chocolate(Picture Bar, Palette Colour)
{
    /// <summary>As the stored values count them.</summary>
    public static readonly Chocolate[] Kinds =
    [
        new(Pantry.WhiteChocolateBar, Palette.Cream),
        new(Pantry.ChocolateBar.Recoloured(Palette.Chocolate, Palette.Brownie), Palette.Brownie),
        new(Pantry.ChocolateBar.Recoloured(Palette.Chocolate, Palette.Pink).Recoloured(Palette.Red, Palette.Plum), Palette.Pink),
    ];

    /// <summary>Something drawn in dark chocolate, made of this one.</summary>
    public Picture Of(Drawing dark) => dark.Recoloured(Palette.Chocolate, Colour);
}
