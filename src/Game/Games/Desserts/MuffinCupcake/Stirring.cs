namespace Pipkin.Games.Desserts.MuffinCupcake;

/// <summary>Flour, two eggs, butter and baking powder.</summary>
sealed class Stirring(MuffinCupcakeGame game) : MixingTable(game, Ware.BowlTeal, Batter,
    Ingredient.Flour, Ingredient.Egg, Ingredient.Egg, Ingredient.Butter, Ingredient.BakingPowder);
