namespace Pipkin.Kit;

/// <summary>What Pipkin wears, in register with his face: in every game he is somebody else.</summary>
/// <param name="Clothes">Behind his head.</param>
/// <param name="Hat">Before it.</param>
/// <param name="Cloth">Of his sleeves.</param>
/// <param name="Rings">What is knitted into them.</param>
public sealed record Outfit(Picture Clothes, Picture Hat, Palette Cloth, Palette? Rings = null)
{
    public static readonly Outfit Chef = new(Art.Characters.ChefClothes, Art.Characters.ChefHat, Palette.White);

    internal Picture On(Picture head) => new Collage(head.Name, Clothes, head, Hat);
}
