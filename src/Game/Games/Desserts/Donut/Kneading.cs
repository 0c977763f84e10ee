namespace Pipkin.Games.Desserts.Donut;

/// <summary>Flour, sugar, salt and milk; butter and two eggs.</summary>
sealed class Kneading(DonutGame game) : MixingTable(game, Ware.BowlTeal, Dough,
    Ingredient.Flour, Ingredient.Sugar, Ingredient.Salt, Ingredient.LittleMilk,
    Ingredient.Butter, Ingredient.Egg, Ingredient.Egg)
{
    protected override MixingTool Only => MixingTool.HandMixer;
}
