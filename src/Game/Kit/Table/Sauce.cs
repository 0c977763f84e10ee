namespace Pipkin.Kit;

/// <summary>A bottle or jar on a tray, and the colour of what runs out of it.</summary>
public sealed record Sauce(Picture Bottle, Palette Colour)
{
    public Liquid Liquid { get; } = Liquid.Thick(Colour);
    /// <summary>As it lies when it was squirted to and fro.</summary>
    public Picture Drizzle { get; } = Pantry.KetchupDrizzle.Recoloured(Palette.Red, Colour);
    /// <summary>As it lies when it was poured: over the edge, in drips.</summary>
    public Picture Puddle { get; } = Pantry.HoneyDrizzle.Recoloured(Palette.Honey, Colour);

    public static readonly Sauce[] Sweet =
    [
        new(Pantry.MapleSyrupOpen, Palette.Maple), new(Pantry.HoneyJarOpen, Palette.Honey), new(Pantry.ChocolateSauceBottle, Palette.Chocolate),
        new(Pantry.SyrupStrawberryOpen, Palette.Berry), new(Pantry.SyrupBlueberryOpen, Palette.Plum), new(Pantry.SyrupKiwiOpen, Palette.Lettuce),
    ];

    public static readonly Sauce[] Savoury =
    [
        new(Pantry.KetchupBottle, Palette.Red), new(Pantry.MustardBottle, Palette.Honey),
        new(Pantry.MayonnaiseBottle, Palette.White), new(Pantry.GreenSauceBottle, Palette.Lettuce),
    ];
}
