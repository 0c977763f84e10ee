namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Flour, milk, eggs, butter and chocolate.</summary>
sealed class FirstBatter(FruitCakeGame game) : MixingTable(game, Ware.BowlRed, Batter,
    [Ingredient.Flour, Ingredient.LittleMilk, Ingredient.Egg, Ingredient.Egg],
    [Ingredient.Butter, Ingredient.BakingPowder, Ingredient.ChocolatePieces]);

/// <summary>Cream and one more egg make it fluffy.</summary>
sealed class SecondBatter(FruitCakeGame game) : MixingTable(game, Ware.BowlTeal, Batter, [Ingredient.Cream, Ingredient.Egg, Ingredient.BakingPowder]);
