namespace Pipkin.Games.Snacks.Tacos;

/// <summary>Onion, garlic, meat, spices and tomato become a filling.</summary>
sealed class Cooking(TacosGame game) : SimmeringTable(game, static stove => new FryingPan(stove), Mains.MincedMeatCooked,
    Ingredient.Onion, Ingredient.Garlic, Ingredient.MincedMeat, Ingredient.Spices, Ingredient.TomatoPaste);
