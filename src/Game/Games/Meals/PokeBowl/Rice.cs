namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Five things go into the pot, and the spoon turns them into rice.</summary>
sealed class Rice(PokeBowlGame game) : SimmeringTable(game, static stove => new Pot(stove), Pantry.RiceHeapCooked,
    Ingredient.Water, Ingredient.Rice, Ingredient.Oil, Ingredient.Sugar, Ingredient.Salt);
