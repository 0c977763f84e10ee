namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Flour, oil, salt and water.</summary>
sealed class Kneading(CheesePizzaGame game) : MixingTable(game, Ware.BowlTeal, Dough, Ingredient.Flour, Ingredient.Oil, Ingredient.Salt, Ingredient.LittleWater)
{
    protected override MixingTool Only => MixingTool.HandMixer;
}

/// <summary>A sauce with a little chili.</summary>
sealed class Simmering(CheesePizzaGame game) : SimmeringTable(game, Palette.Red,
    Ingredient.Oil, Ingredient.Garlic, Ingredient.Ketchup, Ingredient.Salt, Ingredient.Pepper, Ingredient.Paprika);

/// <summary>Mushroom, olive and kebab.</summary>
sealed class Slicing(CheesePizzaGame game) : SlicingTable(game, Cuttable.Mushroom, Cuttable.Olive, Cuttable.Kebab);
