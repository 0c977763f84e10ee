namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Flour, water, salt and two eggs.</summary>
sealed class Kneading(FarfalleGame game) : MixingTable(game, Ware.BowlTeal, Dough,
    Ingredient.Flour, Ingredient.LittleWater, Ingredient.Salt, Ingredient.Egg, Ingredient.Egg);
