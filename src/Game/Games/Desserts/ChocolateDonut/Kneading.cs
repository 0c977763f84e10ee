namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>Nine things go into the dough, and most of it is chocolate brown.</summary>
sealed class Kneading(ChocolateDonutGame game) : MixingTable(game, Ware.BowlYellow, Dough,
    [Ingredient.Flour, Ingredient.LittleMilk, Ingredient.BakingPowder, Ingredient.Salt],
    [Ingredient.Egg, Ingredient.Egg],
    [Ingredient.Butter, Ingredient.Cocoa, Ingredient.Yeast]);
