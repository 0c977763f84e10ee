namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The sauce: oil, garlic, ketchup, water, salt and pepper.</summary>
sealed class Simmering(OvenPizzaGame game) : SimmeringTable(game, Palette.Red,
    Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.WaterForSauce, Ingredient.Salt, Ingredient.Pepper);
