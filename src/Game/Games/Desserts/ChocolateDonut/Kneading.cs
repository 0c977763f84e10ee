namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Nine things go into the dough, and the second flour makes it chocolate brown.</summary>
sealed class Kneading(ChocolateDonutGame game) : MixingTable(game, Ware.BowlYellow, Brown,
    Ingredient.Flour, Ingredient.LittleMilk, Ingredient.BakingPowder, Ingredient.Salt,
    Ingredient.Egg, Ingredient.Egg,
    Ingredient.Butter, DarkFlour, Ingredient.Yeast)
{
    static Ingredient DarkFlour => Ingredient.InBowl(Pantry.CocoaHeap, Voices.Flour) with { Flow = new Powder(Pantry.BrownSpiceGrains) };
    static Picture[] Brown => [.. new[] { Vessels.BowlFillDoughLumps, Vessels.BowlFillDough }.Select(static look => look.Recoloured(Palette.Cream, Palette.MeatCooked))];
}
