namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Nine things go into the dough, and most of it is chocolate brown.</summary>
sealed class Kneading(ChocolateDonutGame game) : MixingTable(game, Ware.BowlYellow, Brown,
    Ingredient.Flour, Ingredient.LittleMilk, Ingredient.BakingPowder, Ingredient.Salt,
    Ingredient.Egg, Ingredient.Egg,
    Ingredient.Butter, Ingredient.Cocoa, Ingredient.Yeast)
{
    static Picture[] Brown => [.. new[] { Vessels.BowlFillDoughLumps, Vessels.BowlFillDough }.Select(static look => look.Recoloured(Palette.Cream, Palette.MeatCooked))];
}
