namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Flour, milk, eggs, butter and chocolate: the lower layer will be a dark one.</summary>
sealed class FirstBatter(FruitCakeGame game) : MixingTable(game, Ware.BowlRed,
    [Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Palette.Chocolate), Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)],
    Ingredient.Flour, Ingredient.LittleMilk, Ingredient.Egg, Ingredient.Egg,
    Ingredient.Butter, Ingredient.BakingPowder, Ingredient.ChocolatePieces);

/// <summary>Cream and one more egg: the upper layer is light.</summary>
sealed class SecondBatter(FruitCakeGame game) : MixingTable(game, Ware.BowlTeal, Batter, Ingredient.Cream, Ingredient.Egg, Ingredient.BakingPowder);
