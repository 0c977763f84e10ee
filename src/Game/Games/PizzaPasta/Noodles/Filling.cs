namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What is in a lantern.</summary>
/// <param name="Sign">What is painted on it.</param>
/// <param name="Falls">What falls out of it.</param>
/// <param name="Back">How whoever has swallowed some gives it back.</param>
sealed record Filling(Ingredient Kind, Picture Sign, Picture Falls, Palette Colour, (Spray Spray, Sound Noise) Back)
{
    public static readonly Filling[] All =
    [
        new(Ingredient.Flour, Pantry.FlourBag, Pantry.FlourGrains, Palette.Red, (Sprays.Cloud(Interface.FlourDust) with { Width = (60, 240) }, Effects.Sneeze)),
        new(Ingredient.LittleWater, Interface.WaterDrop, Interface.WaterDrop, Palette.Sky,
            (Sprays.Spatter(Interface.WaterDrop) with { Width = (50, 30), Spread = 40, Speed = (600, 900) }, Effects.Spray)),
        new(Ingredient.Salt, Vessels.SaltShaker, Pantry.SaltGrains, Palette.Plum, (Firework.Ring(Palette.Plum), Effects.Hiccup)),
    ];

    public Picture Lantern { get; } =
        new Collage($"lantern {Sign.Name}", Pictures.Lantern.Size, (Pictures.Lantern.Recoloured(Palette.Red, Colour), 0, 0, 300), (Sign, 0, 22, 105));
}
