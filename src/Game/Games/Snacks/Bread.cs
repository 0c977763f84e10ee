namespace Pipkin.Games.Snacks;

/// <summary>A kind of bread: a slice from above, and from the side before and after it is toasted.</summary>
/// <param name="Rind">What its crust is like, if not brown.</param>
sealed record Bread(Palette Crumb, Palette Crisp, Palette? Rind = null)
{
    public const float Thick = 0.12f;
    public static readonly Bread[] Kinds =
        [
            new(Palette.Cream, Palette.Crust), new(Palette.Crust, Palette.MeatCooked), new(Palette.Shell, Palette.Chocolate, Palette.Chocolate), new(Palette.Blush, Palette.Shell),
        ];

    public Picture Slice { get; } = Mains.BreadSlice.Recoloured(Palette.Crust, Rind ?? Palette.Crust).Recoloured(Palette.Cream, Crumb);
    public Picture Buttered { get; } = Mains.BreadSlice.Recoloured(Palette.Crust, Rind ?? Palette.Crust).Recoloured(Palette.Cream, Palette.Butter);
    public Picture Layer { get; } = Mains.LayerBread.Recoloured(Palette.Crust, Rind ?? Palette.Crust).Recoloured(Palette.Cream, Crumb);
    public Picture Toast { get; } = Mains.LayerToast.Recoloured(Palette.Crust, Crisp);
}
