namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The sauce: oil, garlic, ketchup, water, salt and pepper.</summary>
sealed class Simmering(OvenPizzaGame game) : SimmeringTable(game, Palette.Red,
    [Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.LittleWater], [Ingredient.Salt, Ingredient.Pepper]);
