namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What is in a lantern.</summary>
/// <param name="Sign">What is painted on it.</param>
/// <param name="Falls">What falls out of it.</param>
/// <param name="Back">How whoever has swallowed some gives it back.</param>
sealed record Filling(Ingredient Kind, Picture Sign, Picture Falls, Palette Colour, (Spray Spray, Sound Noise) Back)
{
    // Past the cheek, over the drum: a face stays to be seen.
    const float Aside = 165;

    public static readonly Filling[] All =
    [
        new(Ingredient.Flour, Pantry.FlourBag, Pantry.FlourGrains, Palette.Red,
            (Sprays.Cloud(Interface.FlourDust) with
            {
                Width = (60, 200), Direction = Aside, Spread = 40, Speed = (700, 1100), Life = (0.5f, 0.8f), Area = new(20, 10),
            }, Effects.Sneeze)),
        new(Ingredient.LittleWater, Interface.WaterDrop, Interface.WaterDrop, Palette.Sky,
            (Sprays.Spatter(Interface.WaterDrop) with { Width = (50, 30), Direction = Aside, Spread = 30, Speed = (900, 1200), Area = new(20, 10) }, Effects.Spray)),
        new(Ingredient.Salt, Vessels.SaltShaker, Pantry.SaltGrains, Palette.Plum, (Firework.Ring(Palette.Plum), Effects.Hiccup)),
    ];

    public Picture Lantern { get; } =
        new Collage($"lantern {Sign.Name}", Pictures.Lantern.Size, (Pictures.Lantern.Recoloured(Palette.Red, Colour), 0, 0, 300), (Sign, 0, 22, 105));
}
